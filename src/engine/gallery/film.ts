import { stage } from '..'

/** Films the stage for so many milliseconds, and returns the film's address. */
export const film = (ms: number): Promise<string> =>
  new Promise((resolve) => {
    const recorder = new MediaRecorder(stage.canvas.captureStream())
    recorder.ondataavailable = ({ data }) => resolve(URL.createObjectURL(data))
    recorder.onstart = () => setTimeout(() => recorder.stop(), ms)
    recorder.start()
  })
