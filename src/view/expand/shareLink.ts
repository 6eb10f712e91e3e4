/** The page to which a shared book or story leads. */
export const { VITE_SHARE_LINK: SHARE_LINK = new URL('?mid=share&keyword=expand', location.href).href } = import.meta
  .env as Record<string, string | undefined>
