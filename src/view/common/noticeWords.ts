import { Label, type Node } from '../../engine'

const COLOUR = '#984E20'

/** Sets a line of several colours: pieces between "|", each "text" or "text-#FF8400". */
export function setNoticeWords(box: Node, words: string): void {
  let x = 0
  for (const piece of words.split('|')) {
    const [text, color = COLOUR] = piece.split('-')
    const label = Object.assign(new Label(text), { fontSize: 20, bold: true, color, x })
    box.addChild(label)
    x += label.width
  }
  box.width = x
}
