/** Where whoever gets a shared book or story is led. */
export const { VITE_SHARE_LINK: SHARE_LINK = new URL('?mid=share&keyword=expand', location.href).href } = import.meta
  .env as Record<string, string | undefined>
