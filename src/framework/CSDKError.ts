import { mask } from '../bridge'
import { getLogger } from './slots'

export enum E_SDK_ERROR_TYPE {
  /** Reaches the user. */
  TIPS = 0,
  /** A mistake of the program. */
  THROW = 1,
}

/** A failure of the framework. It logs itself, so that one without a `catch` is seen, too. */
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

/** There is a good reason not to open the page, such as a double tap: the user needs no message. */
export class Refusal extends CSDKError {}
