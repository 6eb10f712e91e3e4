/*
 * Lays out a category button of the home page, with its caption held in two labels that differ in
 * outline colour.
 */
import '../../../../components/ScaleButton'
import { button, label, pageLayout, view } from '../../../../engine'
import { homePictures } from './PictureBookHomeCardUI'

const word = {
  fontSize: 24,
  bold: true,
  color: '#ffffff',
  stroke: 4,
  align: 'center',
  valign: 'middle',
  overflow: 'hidden',
  width: 137,
  height: 34,
  centerX: 0,
  centerY: -6,
} as const

/**
 * Both labels lie on the same spot and the yellow one starts hidden. Switching colour means
 * showing one and hiding the other, and the text has to be set on both.
 */
export class PictureBookHomeBtnCardUI extends pageLayout(
  'expand.pictureBook.PictureBookHomeBtnCard',
  view({ width: 200, height: 120 }, [
    button({ var: '_bt', runtime: 'ScaleButton', skin: `${homePictures}/img_btn_fenlei.png`, centerX: 0, centerY: 0 }),
    label({ var: '_lab_blue', ...word, strokeColor: '#2B7ADB' }),
    label({ var: '_lab_yellow', ...word, strokeColor: '#ECB561', visible: false }),
  ]),
) {}
