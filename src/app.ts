/*
 * Registers the classes, then hands Main a function importing its view.
 */
import { Main } from './core/Main'
import { registerClasses } from './registrations'

registerClasses()
new Main(() => import('./view/spiritBaby/SpiritBaby'))
