/*
 * Builds a label with the release from `Brio.nativeInfo`, on a white box 20 from the right edge.
 */
import { Brio } from '../bridge'
import { Drawing, Label, Node } from '../engine'

/** Shows developers which environment the app talks to. */
export class DevTools {
  private static readonly one = new DevTools()
  private box?: Node

  static getInstance(): DevTools {
    return DevTools.one
  }

  creatToolView(): Node {
    const label = new Label()
    label.fontSize = 20
    label.text = `ENV:${Brio.nativeInfo.release}`
    this.box = new Node()
    // Measured after font size and text are set; the box goes first, beneath the label.
    this.box.addChildren(new Drawing().rect(0, 0, label.width, label.height, '#ffffff'), label)
    this.box.right = 20
    this.box.top = 0
    return this.box
  }
}
