import { type Class, classes } from '../common/registry'
import { Node } from './node'
import { Script } from './script'

/** One element of a screen: what it is built as, what is set on it, what stands in it. */
export interface Element<T extends string = string, P = unknown, C extends readonly unknown[] = readonly unknown[]> {
  type: T
  props: P
  child: C
}

type Props = Record<string, unknown>

/** Names that steer the building and are no properties of the element. */
const steering = new Set(['var', 'runtime', 'renderType'])

/** An unknown name is reported, and the rest of the page is built all the same. */
function find<T>(name: unknown): Class<T> | undefined {
  const found = classes.get<T>(String(name))
  if (!found) console.error(`a layout names ${name}, which isn't registered`)
  return found
}

/** Builds an element and all in it; what has a `var` becomes a field of `page`. */
export function build(element: Element, page?: object): Node {
  const props = element.props as Props
  const Made = (props.runtime ? find<Node>(props.runtime) : undefined) ?? find<Node>(element.type) ?? Node
  const node = new Made()
  fill(node, element, page)
  if (page && typeof props.var === 'string') Reflect.set(page, props.var, node)
  return node
}

/** Children first: some properties, such as a tab's `selectedIndex`, need them. */
export function fill(node: Node, element: Element, page: object = node): void {
  for (const it of element.child as readonly Element[]) {
    const props = it.props as Props
    if (it.type === 'Script') {
      const Made = find(props.runtime)
      const script = Made && new Made()
      if (!(script instanceof Script)) continue
      setProps(script, props)
      node.addScript(script)
      continue
    }
    const child = build(it, page)
    if (props.renderType === 'mask') node.mask = child
    else node.addChild(child)
    if (props.renderType === 'hit') {
      node.hitArea = { contains: (x, y) => child.containsLocal({ x: x - child.x, y: y - child.y }) }
      child.pixi.renderable = false
    }
  }
  setProps(node, element.props as Props)
}

/** Properties of nearly every element: written out they are set ten times as fast as by `Reflect`. */
const usual: Record<string, (node: Record<'x' | 'y' | 'width' | 'height' | 'skin', unknown>, value: unknown) => void> =
  {
    x: (node, value) => (node.x = value),
    y: (node, value) => (node.y = value),
    width: (node, value) => (node.width = value),
    height: (node, value) => (node.height = value),
    skin: (node, value) => (node.skin = value),
  }

function setProps(target: object, props: Props): void {
  for (const name in props) {
    const set = usual[name]
    if (set) set(target as Parameters<typeof set>[0], props[name])
    else if (!steering.has(name)) Reflect.set(target, name, props[name])
  }
}

/** A node that builds itself from its class's own record. */
export class View extends Node {
  /** Read when the view is built, so that a tablet's class may point to the phone's record. */
  static uiView: Element | undefined

  constructor() {
    super()
    const { uiView } = this.constructor as typeof View
    if (uiView) fill(this, uiView)
  }

  /** A page hears that a higher one hides it, that it can be seen again, and that it closes. */
  onPageFold(): void {}
  onPageUnfold(): void {}
  onPageClose(_param?: object): void {}
}

/** The layout classes once more, as a tree of namespaces. */
export interface Layouts {
  [name: string]: Layouts | typeof View
}
export const ui: Layouts = {}

/** Registers the record as `ui.<name>UI` and makes the class that builds itself from it. */
export function layoutClass(name: string, layout: Element, base: Class<View> = View): typeof View {
  const Made = class extends (base as typeof View) {
    static override uiView: Element | undefined = layout
  }
  classes.register(`ui.${name}UI`, Made)
  const steps = name.split('.')
  const last = `${steps.pop()}UI`
  let at = ui
  for (const step of steps) {
    at[step] ??= {}
    at = at[step] as Layouts
  }
  at[last] = Made
  return Made
}
