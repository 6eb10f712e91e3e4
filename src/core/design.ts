/** The size that all layouts are drawn for. On screens of another shape the stage is wider or higher. */
export const DESIGN = { width: 1334, height: 750 } as const
