import { EventBus, type Method } from '../engine/common'

/**
 * What each event carries, by its name. The file that owns an event adds its line; an event without a line carries nothing.
 * Never a list: the bus would spread it into arguments.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the owners of the events fill it
export interface BusEvents {}

/** A message of the shell: only its listener knows what it carries. */
type ShellMessage = `native_msg${string}`

/** An event whose name isn't a fixed text can't be sent: the compiler couldn't check what it carries. */
type Payload<Name extends string> = string extends Name
  ? never
  : Name extends keyof BusEvents
    ? [data: BusEvents[Name]]
    : Name extends ShellMessage
      ? [message: object]
      : []

type Listener<Name extends string, Args extends readonly unknown[]> = Name extends ShellMessage
  ? Method
  : (...args: [...Args, ...Payload<Name>]) => unknown

type Listen<Bus> = <Name extends string, const Args extends readonly unknown[] = []>(
  type: Name,
  caller: unknown,
  method: NoInfer<Listener<Name, Args>>,
  args?: Args,
) => Bus

interface AppBus extends EventBus {
  on: Listen<this>
  once: Listen<this>
  event<Name extends string>(type: Name, ...payload: Payload<Name>): boolean
}

/** Carries the shell's messages and the pages' own events through the whole app. */
export const eventBus: AppBus = new EventBus()
