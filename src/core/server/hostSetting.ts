const settings = import.meta.env as Record<string, string | undefined>

/** A host that the build names, without a slash at its end: paths begin with one. */
export const hostSetting = (name: string): string | undefined => settings[name]?.replace(/\/+$/, '') || undefined
