import { Brio, readLocalData } from '../../bridge'
import { DAY, isRefused, isTurnedAway, refusalOf, userId } from '../../core'
import type { PayData } from '../common/shop/goods'
import { isPaid, type Order, type Provider } from './orders'

export interface Payment {
  order: Order
  type: Provider
}

interface Note extends Payment {
  purchase: string
  time: number
}

/** Orders that the phone has been given to pay: its answer may get lost, come late or be wrong, or the app may end first. */
export const NOTES = 'paymentNotes'

/** The user who waits for each order, from when the phone is given it until the parent hears of the money. */
const awaited = new Map<string, ReturnType<typeof userId>>()
export const isAwaited = ({ orderNum }: Order): boolean => awaited.get(orderNum) === userId()

export const purchaseOf = ({ goodsThingData, quantity, addressId }: PayData): string =>
  [userId(), goodsThingData.id, quantity, addressId].join()

/** Unreadable notes must not stop every purchase. */
async function readNotes(): Promise<Note[]> {
  const notes = await readLocalData<Note[]>(NOTES)
  return Array.isArray(notes) ? notes.filter((note) => Date.now() - note?.time < DAY) : []
}

export async function notePayment(data: PayData, payment: Payment): Promise<void> {
  awaited.set(payment.order.orderNum, userId())
  const note: Note = { ...payment, purchase: purchaseOf(data), time: Date.now() }
  await Brio.setLocalData(NOTES, [...(await readNotes()), note])
}

/** Drops the notes of all orders for the same purchase. False when they had gone before: the parent knows already. */
export async function forgetPurchase({ orderNum }: Order): Promise<boolean> {
  awaited.delete(orderNum)
  const notes = await readNotes()
  const done = notes.find(({ order }) => order.orderNum === orderNum)
  if (done)
    await Brio.setLocalData(
      NOTES,
      notes.filter(({ purchase }) => purchase !== done.purchase),
    )
  return !!done
}

/** Payments of the same purchase that have arrived after all. Rejects when the server can't tell. */
export async function paidBefore(data: PayData): Promise<Payment[]> {
  const purchase = purchaseOf(data)
  const notes = (await readNotes()).filter((note) => note.purchase === purchase)
  const arrived = await Promise.all(notes.map(({ order }) => isPaid(order.orderNum).catch(isGone)))
  return notes.filter((_, i) => arrived[i])
}

/** An order that the server no longer has was not paid. A question that a gateway turned away never reached the server. */
const isGone = (error: unknown): false | Promise<never> =>
  !isTurnedAway(error) && (isRefused(error) || refusalOf(error)) ? false : Promise.reject(error)
