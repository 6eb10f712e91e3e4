/** Names and values as they stand in the page address, nothing decoded. */
export function getUrlParam(): Record<string, string | undefined> {
  const query = location.href.split('?')[1]
  if (query === undefined) return {}
  return Object.fromEntries(
    query.split('&').map((piece) => {
      const [name, value] = piece.split('=')
      return [name, value]
    }),
  )
}

const urlParam = getUrlParam()

export const page = {
  /** Where there is no shell, a simulated one answers. */
  useSimuNativeHandler: true,
  windowObj: window,
  urlParam,
  /** "2": messages go to the phone's class itself, not to an instance of it. */
  nativeVersion: urlParam.nativeVersion,
}
