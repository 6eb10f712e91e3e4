import { Brio, BrioEvent } from './Brio'
import * as encode from './encode'
import { HttpRequest } from './HttpRequest'
import { native } from './native'
import { norvane } from './norvane'
import * as perform from './perform'

export const brio = { native, net: { HttpRequest }, encode, perform, Brio, BrioEvent, BaseTrans: perform.BaseTrans }

// the shells call into the page by these names
Object.assign(globalThis, { norvane, brio, Brio })
