/*
 * Builds the parts of a consent row: a tick box whose tick starts hidden, a caption, and
 * underlined links whose names the caller chooses.
 */
import { image, label } from '../../../engine'

const ink = '#5b3a1e'
const letters = { fontSize: 24, stroke: 4, strokeColor: '#ffffff' } as const

/** An empty tick box that fingers find easily. */
export const tickBox = <const T extends string>(dir: string, tick: T) =>
  image({ var: '_img_agree', skin: `${dir}/img_agree.png`, y: 2 }, [
    image({ renderType: 'hit', x: -20, y: -20, width: 200, height: 76 }),
    image({ var: tick, skin: `${dir}/img_gou.png`, visible: false }),
  ])

/**
 * Caption and links spread the same `letters`, so their size and outline change together.
 */
export const consentCaption = label({ var: '_lab_agree', text: '点击即同意', color: ink, x: 46, y: 4, ...letters })

export const link = <const T extends string>(name: T, text: string) =>
  label({ var: name, text, color: '#2f6fd0', underline: true, y: 4, ...letters })
