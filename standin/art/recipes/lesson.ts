import { countables } from '../../countables'
import { friend } from '../friends'
import * as kit from '../kit'
import type { Recipes } from '.'

/** A friend at the blackboard, who listens to what the child explains. */
const classroom = () =>
  kit.on(
    kit.room(834, 750, '#d8f0d0', '#cfeac6'),
    kit.plate(300, 110, 440, 290, 'wood', 22),
    kit.area(322, 130, 396, 240, '#3f8f6b', 12),
    kit.lettering('我来讲一讲', 520, 250, 56, ['#fff', 'none']),
    kit.at(friend('rokko', 430), 60, 190),
  )

/** For the lessons that the development shell plays, and for the prompts of recordings. */
export const lesson: Recipes = {
  'lesson/image': () => ({
    ...Object.fromEntries(countables.map(([name]) => [`${name}.png`, kit.icon(name, 120)])),
    'classroom.png': classroom(),
  }),
}
