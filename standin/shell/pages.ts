/*
 * Handles the app's requests to open a view. Views of its own modules are only confirmed; an empty
 * module name opens a screen of praise here, which stays until the child presses the button.
 */
import { answer, tell } from './messages'
import { add, addPicture, click, openScreen } from './screen'
import { removePlayer } from './video'

interface Request {
  /** Empty: a view of the shell. */
  module: string
  subModule: string
}

const praise: Record<string, string> = {
  zongjielvdong_complete_view: '总结律动完成啦！',
  zhuanticeping_report_radar_view: '你的思维雷达图',
}

answer<Request>('requestOpenView', (request, reply) => {
  const own = request.module === ''
  // Replies at once, while the screen may stay open for long.
  reply({ ...request, returnCode: 0, type: own ? 'native' : 'H5' })
  return own ? openView(request.subModule) : undefined
})

async function openView(name: string): Promise<void> {
  const screen = openScreen('praise')
  const stars = add(screen, 'div', '', 'stars')
  for (let i = 0; i < 3; i++) addPicture(stars, 'common/image/img_star.png')
  // A view without a title in `praise` shows its plain name.
  add(screen, 'h2', praise[name] ?? name)
  await click(add(screen, 'button', '知道了', 'start'))
  screen.remove()
  removePlayer()
  tell('action_flush_top_ui', {})
}
