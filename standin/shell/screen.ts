/*
 * Builds the shell's own screens from plain elements: one helper hangs a section into the page's
 * main element, the others fill it and wait for a click.
 */
import { loadFont } from '../../src/engine/display/font'
import './screen.css'

/** Something that the shell draws itself, over the app. */
export function openScreen(name: string): HTMLElement {
  // Not awaited: the screen opens at once, and a font that fails to load is only logged.
  loadFont().catch(console.error)
  const screen = document.createElement('section')
  screen.className = name
  document.querySelector('main')?.append(screen)
  return screen
}

export function add(parent: HTMLElement, tag: string, text = '', name = ''): HTMLElement {
  const element = document.createElement(tag)
  element.textContent = text
  element.className = name
  parent.append(element)
  return element
}

export function addPicture(parent: HTMLElement, path: string): HTMLImageElement {
  const picture = document.createElement('img')
  picture.src = `/${path}`
  parent.append(picture)
  return picture
}

export const click = (element: HTMLElement): Promise<void> =>
  new Promise((resolve) => element.addEventListener('click', () => resolve(), { once: true }))
