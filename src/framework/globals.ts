import { mantle } from './mantle'

// phone shells and the pet module's script know it by this name
Object.assign(globalThis, { mantle })
