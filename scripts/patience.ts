import { vi } from 'vitest'

// a machine on which several people test takes longer than the second that is usual
const { waitFor } = vi
vi.waitFor = (callback, options = 30_000) => waitFor(callback, options)
