/** The title of a page or popup: `image({ ...ribbon, top: 16 }, [label({ text: '…', ...ribbonText })])`. */
export const ribbon = { skin: 'common/image/img_title.png', centerX: 0 } as const
export const ribbonText = {
  fontSize: 36,
  bold: true,
  color: '#ffffff',
  stroke: 4,
  strokeColor: '#c2570f',
  centerX: 0,
  y: 14,
} as const
