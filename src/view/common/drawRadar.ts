import type { Node } from '../../engine'

/** Length of a bar whose ability is complete. */
const LONGEST = 90

interface Radar {
  /** Names the abilities that the radar knows. */
  _box_ability: Node
  /** One bar for each, of the same name. */
  _box_point: Node
}

/** Lengthens the bars by rates from 0 to 1. An ability at 0 still shows a little. */
export function drawRadar(
  { _box_ability, _box_point }: Radar,
  rates: readonly { id: number | string; rate: number }[],
): void {
  for (const { name } of _box_ability.children) {
    const ability = rates.find(({ id }) => `_${id}` === name)
    if (ability) _box_point.getChildByName(name)!.height = (ability.rate * 0.9 + 0.1) * LONGEST
  }
}
