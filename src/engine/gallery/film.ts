import { stage } from '..'

/** What the stage shows for so many milliseconds, as a film under an address of its own. */
export const film = (ms: number): Promise<string> =>
  new Promise((resolve) => {
    const recorder = new MediaRecorder(stage.canvas.captureStream())
    recorder.ondataavailable = ({ data }) => resolve(URL.createObjectURL(data))
    recorder.onstart = () => setTimeout(() => recorder.stop(), ms)
    recorder.start()
  })
