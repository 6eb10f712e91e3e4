import { answer, tell } from './messages'
import { add, addPicture, click, openScreen } from './screen'

interface Request {
  type: 'video' | 'audio'
  action: string
  autoPlay?: boolean
}

const LENGTH = 6000

let player: HTMLElement | undefined

/** Tells the app, too, which then stops following the player. */
export function removePlayer(): void {
  if (!player) return
  player.remove()
  player = undefined
  tell('mediaResult', { type: 'video', action: 'remove' })
}

async function play(autoPlay = true): Promise<void> {
  // Replaces an older player without telling the app of a removal.
  player?.remove()
  const screen = openScreen('video')
  player = screen
  const back = add(screen, 'button', '返回', 'back')
  back.onclick = removePlayer
  const dancer = addPicture(screen, 'common/image/img_icon_10.png')
  add(screen, 'h2', '跟我一起动起来！')
  if (!autoPlay) {
    const start = add(screen, 'button', '播放', 'start')
    await click(start)
    start.remove()
  }
  dancer.className = 'dancing'
  const bar = add(add(screen, 'div', '', 'bar'), 'div')
  await bar.animate({ width: ['0', '100%'] }, LENGTH).finished
  // The player may have been removed or replaced while the bar ran; only the current one may
  // report its end.
  if (player !== screen) return
  dancer.className = ''
  tell('mediaResult', { type: 'video', action: 'end' })
}

answer<Request>('media', ({ type, action, autoPlay }) => {
  if (type !== 'video') return
  if (action === 'remove') removePlayer()
  else return play(autoPlay)
})
