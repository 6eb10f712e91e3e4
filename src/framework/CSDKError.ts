import { mask } from '../bridge'
import { getLogger } from './slots'

export enum E_SDK_ERROR_TYPE {
  /** Reaches the user. */
  TIPS = 0,
  /** A mistake of the program. */
  THROW = 1,
}

/** With this the framework fails. It logs itself, so that a failure is seen even when nobody catches it. */
export class CSDKError<Data = unknown> extends Error {
  constructor(
    message: string,
    _type: E_SDK_ERROR_TYPE = E_SDK_ERROR_TYPE.TIPS,
    readonly mData?: Data,
  ) {
    super(message)
    getLogger()?.sdk(message)
    if (mData != null) getLogger()?.sdk(mask(mData))
  }

  get data(): Data | undefined {
    return this.mData
  }
}

/** An open that came to nothing for a good reason: whoever taps has nothing to be told. */
export class Refusal extends CSDKError {}
