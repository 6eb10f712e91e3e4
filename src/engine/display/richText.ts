/*
 * A label that wraps and reads its text as markup, which yields the runs to set and perhaps a
 * width.
 */
import { classes } from '../common/registry'
import { element } from './elements'
import { Label } from './label'
import { readMarkup } from './markup'
import type { Run } from './typeset'

/** A label whose text is simple HTML. Nothing of it ever reaches the document. */
export class HTMLText extends Label {
  private styledWidth: number | undefined

  constructor() {
    super()
    this._wordWrap = true
  }

  protected override runs(): Run[] {
    const { runs, width } = readMarkup(this.text, this.face)
    // Kept for `room`, which falls back on it when the label has no width of its own; until `runs`
    // has read a new text, the old value stands.
    this.styledWidth = width
    return runs
  }

  protected override room(): number | undefined {
    return super.room() ?? this.styledWidth
  }
}

declare module './elements' {
  interface Types {
    HTMLText: HTMLText
  }
}
classes.register('HTMLText', HTMLText)

export const htmlText = element('HTMLText')
