import { expect, vi } from 'vitest'
import { Brio } from '../../bridge'
import { Capture } from '../../core'
import { phoneSays } from '../../core/fixture'
import { pageOf, tapSoon } from '../../core/pageFixture'
import { loader } from '../../engine'
import { mantle } from '../../framework'
import { ShareView } from '../common/ShareView'

/** Gives a file of a downloaded book this content, until the test ends. */
export function packed(file: string, content: unknown): void {
  const load = loader.load.bind(loader)
  vi.spyOn(loader, 'load').mockImplementation((async (path, options) =>
    path === file ? content : load(path, options)) as typeof load)
}

/** Lists what happens to the voice from now on: the file of each one that begins, else the name of the call. */
export function listen(): string[] {
  const heard: string[] = []
  for (const name of ['playMusic', 'pauseMusic', 'resumeMusic', 'stopMusic'] as const)
    vi.spyOn(mantle, name).mockImplementation((url?: string | null) => void heard.push(url ?? name))
  return heard
}

/** The voice has come to its end. */
export const endVoice = () =>
  Brio.nativeInstance!.onNativeCall({ action: 'mediaResult', msgid: '', data: { action: 'complete' } })

/** Sends a closed story to a friend, from the real sheet that offers it. Tells what the phone was asked to share. */
export async function shareStory(code: number | Promise<number>): Promise<unknown> {
  const share = vi.fn(async (_asked: unknown) => ({ code: await code }))
  phoneSays({ share })
  vi.spyOn(Capture.getInstance(), 'captureForImage').mockResolvedValue('story.jpg')
  const sheet = () => pageOf(ShareView)._box_container.getChildByName('box1')!
  await tapSoon(() => sheet().getChildByName('boxBtns')!.getChildAt(0))
  await vi.waitFor(() => expect(share).toHaveBeenCalled())
  return share.mock.lastCall![0]
}
