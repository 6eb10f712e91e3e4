import type { CMessageManager } from './CMessageManager'
import type { CProtoManager } from './CProtoManager'
import type { CSoundManager } from './CSoundManager'
import type { CUIManager } from './CUIManager'
import type { CDisposableSet } from './disposables'
import type { IHostEngine } from './host'
import type { ILogger } from './loggers'

/** What `mantle.init` makes or is given. Managers reach one another here and never import each other. */
export const slots: {
  logger?: ILogger
  engine?: IHostEngine
  pages?: CUIManager
  protos?: CProtoManager
  messages?: CMessageManager
  sounds?: CSoundManager
  /** What is disposed when the framework ends. Set only while it runs. */
  release?: CDisposableSet
} = {}

/** There is none before `init`. */
export const getLogger = (): ILogger => slots.logger!

/** There is none before `init`. */
export const getEngine = (): IHostEngine => slots.engine!

/** To the shell and to the framework's own listeners. */
export const sendMessageSyn = ({ messageName, data }: { messageName: string; data?: unknown }): void =>
  slots.messages?.send(messageName, data)
