import { type Class, classes } from '../common/registry'
import { Drawing, Shape } from './drawing'
import { Image } from './image'
import { type Element, layoutClass, View } from './layout'
import { Node } from './node'

/** What an element of each type is built as. A component's file adds itself here and to the registry. */
export interface Types {
  Box: Node
  View: View
  Image: Image
  Drawing: Drawing
  Shape: Shape
}
for (const [name, Made] of Object.entries({ Box: Node, View, Image, Drawing, Shape })) classes.register(name, Made)

/** Classes that layouts ask for by name. The file of such a class adds its own line. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface Runtimes {}

/** Elements whose class depends on their props; they add their own line too. */
// biome-ignore lint/correctness/noUnusedVariables: the lines added use it
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface Particular<P> {}

type Plain = string | number | boolean | null | undefined
export type Settable<T> = { [K in keyof T as T[K] extends Plain ? K : never]?: T[K] }
export interface Steering {
  var?: string
  /** A registered class that the element is built as instead. */
  runtime?: keyof Runtimes
  /** "hit": replaces the parent's touch area and is not drawn. "mask": clips the parent. */
  renderType?: 'hit' | 'mask'
}

export const element =
  <T extends keyof Types>(type: T) =>
  <const P extends Steering & Settable<Types[T]>, const C extends readonly Element[] = readonly []>(
    props: P,
    child?: C,
  ): Element<T, P, C> => ({ type, props, child: (child ?? []) as unknown as C })

export const box = element('Box')
export const view = element('View')
export const image = element('Image')
export const drawing = element('Drawing')
export const shape = element('Shape')

/** A behaviour for the element that it stands in. It becomes no child. */
export const script = <const P extends object>(runtime: string, props?: P): Element<'Script', object> => ({
  type: 'Script',
  props: { ...props, runtime },
  child: [],
})

export type Built<E> =
  E extends Element<infer T, infer P>
    ? P extends { runtime: infer R extends keyof Runtimes }
      ? Runtimes[R]
      : T extends keyof Particular<P>
        ? Particular<P>[T]
        : T extends keyof Types
          ? Types[T]
          : never
    : never
type Named<E> =
  E extends Element<infer _T, infer P, infer C>
    ? (P extends { var: infer V extends string } ? [V, Built<E>] : never) | Named<C[number]>
    : never
export type Fields<E> = { [N in Named<E> as N[0]]: N[1] }

/**
 * The class of a screen: it builds itself from the record and has a field for every `var`.
 * `base` is the class that holds what the screens of one family share.
 */
export function pageLayout<E extends Element, B extends View = View>(
  name: string,
  layout: E,
  base?: abstract new () => B,
): new () => B & Fields<E> {
  return layoutClass(name, layout, base as Class<B>) as unknown as new () => B & Fields<E>
}
