import { Brio } from '../bridge'
import { Drawing, Label, Node } from '../engine'

/** Shows developers which environment the app talks to. */
export class DevTools {
  static creatToolView(): Node {
    const label = new Label()
    label.fontSize = 20
    label.text = `ENV:${Brio.nativeInfo.release}`
    const box = new Node()
    const ground = new Drawing().rect(0, 0, label.width, label.height, '#ffffff')
    box.addChildren(ground, label)
    box.right = 20
    box.top = 0
    return box
  }
}
