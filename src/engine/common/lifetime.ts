import { clock } from './clock'
import { EventBus } from './events'
import { tween } from './tween'

/** Timers, tweens and what it hears from elsewhere end with their owner. */
export function endOf(owner: object): void {
  for (const bus of EventBus.all) bus.offAllCaller(owner)
  clock.clearAll(owner)
  tween.clear(owner)
}
