/** Fills "{0}" to "{9}", each at its first place. */
export const formatString = (text: string, ...params: readonly unknown[]): string =>
  params.slice(0, 10).reduce<string>((filled, param, i) => filled.replace(`{${i}}`, () => String(param)), text)
