const settings = import.meta.env as Record<string, string | undefined>

/** A host that the build names; paths begin with the slash that some write at its end. */
export const hostSetting = (name: string): string | undefined => settings[name]?.replace(/\/+$/, '') || undefined
