import { clock } from './clock'
import { EventBus } from './events'
import { tween } from './tween'

/** Ends an owner's timers and tweens, and what it hears from any bus. */
export function endOf(owner: object): void {
  for (const bus of EventBus.all) bus.offAllCaller(owner)
  clock.clearAll(owner)
  tween.clear(owner)
}
