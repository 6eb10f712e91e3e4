import { mask } from '../../src/bridge/mask'

const MOST = 500

/** A line in the list of messages; one that is clicked shows all of its text. */
export function log(text: string, data?: unknown, level = ''): void {
  const list = document.querySelector('ol')
  if (!list) return
  const line = document.createElement('li')
  line.className = level
  line.tabIndex = 0
  line.textContent = data === undefined ? text : `${text} ${JSON.stringify(mask(data))}`
  list.append(line)
  if (list.children.length > MOST) list.firstElementChild?.remove()
  line.scrollIntoView({ block: 'nearest' })
}
