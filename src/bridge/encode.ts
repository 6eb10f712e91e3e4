const bytes = (text: string) => Uint8Array.from(atob(text), (letter) => letter.charCodeAt(0))

/** Only base64 is known; any other encoding gives an empty text. */
export const decode2Str = (text: string, encoding = 'base64'): string =>
  encoding.toUpperCase() === 'BASE64' ? new TextDecoder().decode(bytes(text)) : ''

export const decode2Ab = (text: string, _encoding?: string): ArrayBuffer => bytes(text).buffer
