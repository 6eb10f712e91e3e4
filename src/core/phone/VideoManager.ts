import { Brio } from '../../bridge'
import { ViewUtil } from '../pages/ViewUtil'
import { logged } from '../promises'
import { LOCAL_PATH_ABSLUTE, MEDIA_RESULT } from '../vocabulary'

interface Shared {
  /** Only the first is played. */
  resource: { url: string }[]
  /** Passed on to the player. */
  showControler?: unknown
  /** Called once, when the video has ended. */
  endCallback?: (video: Video) => void
  /** The player closes when the video has ended. */
  removeWhenEnd?: boolean
  courseName?: string
  courseDesc?: string
}

export interface VideoRequest extends Shared {
  /** 2: the child starts it. */
  autoPlay?: number
}

export interface Video extends Shared {
  autoPlay: boolean
}

interface MediaResult {
  data?: { type: string; action: string; msg?: string }
}

/** Videos are fetched behind the progress popup and played by the shell, over the whole app. */
export class VideoManager {
  private static video?: Video

  /** Never settles when the user turns back or the download fails: the popup tells of it. */
  static downLoadAndPlayVideo(param: VideoRequest): Promise<Video> {
    const { autoPlay, showControler, resource, endCallback, removeWhenEnd, courseName, courseDesc } = param
    const video = {
      autoPlay: autoPlay !== 2,
      showControler,
      resource,
      endCallback,
      removeWhenEnd,
      courseName,
      courseDesc,
    }
    return logged(
      new Promise((resolve, reject) => {
        ViewUtil.downLoad<Video>({
          type: 'video',
          path: LOCAL_PATH_ABSLUTE.VIDEO,
          param: resource,
          mParam: [video],
          callback: ({ mParam }) => resolve(VideoManager.play(mParam[0]!)),
        }).catch(reject)
      }),
    )
  }

  private static play(video: Video): Video {
    VideoManager.video = video
    const { autoPlay, showControler, resource } = video
    const { url } = resource[0]!
    const local = LOCAL_PATH_ABSLUTE.VIDEO + url.slice(url.lastIndexOf('/'))
    Brio.callNative('media', { type: 'video', action: 'play', url: local, autoPlay, showControler })
    Brio.eventBus.on(MEDIA_RESULT, VideoManager, VideoManager.onEvent)
    return video
  }

  static onEvent({ data }: MediaResult): void {
    if (!data) {
      console.error('VideoManager: 播放器消息没有数据')
      return
    }
    if (data.type !== 'video') return
    const video = VideoManager.video
    if (data.action === 'end') {
      if (video?.removeWhenEnd) Brio.callNative('media', { type: 'video', action: 'remove' })
      const callback = video?.endCallback
      if (!callback) return
      delete video.endCallback
      callback(video)
      return
    }
    if (data.action !== 'remove' && data.action !== 'error') return
    Brio.eventBus.off(MEDIA_RESULT, VideoManager, VideoManager.onEvent)
    if (data.action === 'error') ViewUtil.tips({ content: `视频播放失败：${data.msg}` })
  }
}
