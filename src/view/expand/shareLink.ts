/** Where whoever gets a shared book or story is led. */
export const { VITE_SHARE_LINK: SHARE_LINK = `${location.origin}/?mid=share&keyword=expand` } = import.meta
  .env as Record<string, string | undefined>
