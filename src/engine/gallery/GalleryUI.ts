/*
 * Describes the gallery's screen as a tree of elements, from which `pageLayout` makes the base
 * class of the page. A picture fills the background, and a centred box of 1300 by 720 holds one
 * card for each group of components. `card` draws the frame and heading and sets the given
 * children after them, so they lie on top and count their places from the card's corner. Its
 * `const` type parameter keeps the exact types of those children, through which nodes with a `var`
 * become typed members. Behaviour is added in the subclass, apart from the script named on one
 * picture.
 */
import {
  box,
  button,
  checkBox,
  clip,
  comboBox,
  drawing,
  type Element,
  fontClip,
  hSlider,
  htmlText,
  image,
  label,
  list,
  pageLayout,
  panel,
  progressBar,
  radio,
  script,
  shape,
  tab,
  textArea,
  textInput,
  view,
  vSlider,
} from '..'

/**
 * Shared by the body text, the list's titles, the input fields and the drop-down box, so they
 * change colour together; headings and button labels set their own.
 */
const ink = '#5b3a1e'
/**
 * Insets of the part of a skin that stretches, as a string because `sizeGrid` takes one. The stars
 * add a fifth value to it, giving `30,30,30,30,1`, so it must not end in a comma.
 */
const grid = '30,30,30,30'
/**
 * Gives a place and leaves the size open, for nodes that take theirs from a picture or a text.
 * Spread into the properties, it can be joined by a single measure, as the HTML text does with a
 * width of 370.
 */
const at = (x: number, y: number) => ({ x, y })
/**
 * Place and size in one, counted from the parent's corner: `sized(108, 48, 150, 80)` covers 108 to
 * 258 across and 48 to 128 down within its card.
 */
const sized = (x: number, y: number, width: number, height: number) => ({ x, y, width, height })
/**
 * `as const` keeps the literal types; as plain strings the two values would no longer fit
 * properties that accept certain words only. Centring needs a box to centre in, so both labels
 * that spread this also set a width and a height.
 */
const middle = { align: 'center', valign: 'middle' } as const
/**
 * The index goes into the file name as it is, so `animal(3)` is `gallery/animal_3.png`. The layout
 * uses 0 to 5, and a picture is needed for each.
 */
const animal = (index: number) => `gallery/animal_${index}.png`

/** A card with what belongs together. */
const card = <const C extends readonly Element[]>(
  name: string,
  x: number,
  y: number,
  width: number,
  height: number,
  child: C,
) =>
  box({ ...sized(x, y, width, height), mouseThrough: true }, [
    image({ skin: 'gallery/card.png', sizeGrid: '26,26,26,26', width, height }),
    label({ ...at(18, 12), text: name, fontSize: 22, color: '#c2570f' }),
    ...child,
  ] as const)

/**
 * Names given as `var` are the members that the subclass works with, so renaming one means
 * changing it there too; `ground` and `title` belong to each cell of the list instead. The
 * children of `panel` must stay lists, as the subclass fills every one with data. Cards stand 12
 * apart and fill the box exactly: across the top 440 + 12 + 410 + 12 + 426 = 1300, and down a
 * column 230 + 12 + 233 + 12 + 233 = 720. A card that grows must take the room from its neighbour.
 * The slider's `max` of 10 is the range that the subclass reckons with.
 */
export class GalleryUI extends pageLayout(
  'gallery.Gallery',
  view({ isPage: true }, [
    image({ skin: 'common/image/img_login_bg.png', left: 0, right: 0, top: 0, bottom: 0 }),
    box({ centerX: 0, centerY: 0, width: 1300, height: 720, mouseThrough: true }, [
      card('图片', 0, 0, 440, 230, [
        image({ ...at(20, 50), skin: animal(0) }),
        image({ ...sized(108, 48, 150, 80), skin: 'gallery/row.png', sizeGrid: '26,26,30,26' }),
        image({ ...sized(270, 44, 150, 90), skin: 'gallery/stars.png', sizeGrid: `${grid},1` }),
        image({ ...at(20, 138), skin: animal(1), gray: true }),
        image({ var: 'glowing', ...at(104, 138), skin: animal(2) }),
        image({ ...at(226, 176), skin: animal(3), anchorX: 0.5, anchorY: 0.5, rotation: 20 }),
        image({ ...at(350, 138), skin: animal(5), scaleX: -1 }),
        image({ ...at(356, 138), skin: animal(4) }, [shape({ renderType: 'mask', points: '38,0,76,38,38,76,0,38' })]),
      ]),
      card('文字', 452, 0, 410, 230, [
        label({
          ...sized(20, 48, 210, 80),
          text: '每天思考一小会儿，数学就会越来越有趣。',
          wordWrap: true,
          fontSize: 22,
          leading: 4,
          color: ink,
        }),
        label({ ...at(250, 52), text: '描边', fontSize: 54, color: '#ffffff', stroke: 5, strokeColor: '#e8762c' }),
        label({ ...at(20, 136), text: '加粗', fontSize: 26, bold: true, color: ink }),
        label({ ...at(90, 136), text: '下划线', fontSize: 26, underline: true, color: ink }),
        label({
          ...sized(190, 136, 200, 32),
          text: '太长的文字在边上剪掉，不再显示',
          overflow: 'hidden',
          fontSize: 26,
          color: ink,
        }),
        htmlText({ var: 'html', ...at(20, 182), width: 370 }),
      ]),
      card('按钮', 874, 0, 426, 230, [
        button({
          var: 'press',
          ...sized(20, 48, 160, 80),
          skin: 'gallery/plate.png',
          stateNum: 2,
          sizeGrid: '30,30,36,30',
          label: '点我',
          labelSize: 32,
          labelColor: '#ffffff',
          labelStroke: 3,
          labelStrokeColor: '#b9750f',
          labelPadding: '0,0,8,0',
        }),
        label({ var: 'taps', ...sized(190, 48, 110, 72), ...middle, text: '还没点', fontSize: 26, color: ink }),
        button({
          ...sized(306, 48, 100, 80),
          skin: 'gallery/plate.png',
          stateNum: 2,
          sizeGrid: '30,30,36,30',
          label: '停用',
          labelSize: 26,
          labelColor: '#ffffff',
          labelPadding: '0,0,8,0',
          disabled: true,
        }),
        tab(
          { var: 'tabs', ...at(20, 152) },
          ['一', '二', '三'].map((text, i) =>
            radio({
              ...at(i * 76, 0),
              skin: 'gallery/radio.png',
              stateNum: 2,
              label: text,
              labelSize: 26,
              labelColor: '#ffffff',
              labelPadding: '0,0,6,0',
            }),
          ),
        ),
        checkBox({ var: 'tick', ...at(268, 156), skin: 'gallery/tick.png', stateNum: 2 }),
        checkBox({ var: 'check', ...at(326, 155), selected: true }),
      ]),

      card('列表', 0, 242, 220, 478, [
        list(
          {
            var: 'rows',
            ...sized(14, 48, 192, 416),
            spaceY: 6,
            vScrollBarSkin: 'gallery/scroll.png',
            elasticEnabled: true,
            selectEnable: true,
          },
          box({ width: 176, height: 60 }, [
            image({ var: 'ground', skin: 'gallery/row.png', sizeGrid: '26,26,30,26', width: 176, height: 60 }),
            label({ var: 'title', width: 176, height: 54, ...middle, fontSize: 26, color: ink }),
          ]),
        ),
      ]),
      card('滚动', 232, 242, 320, 233, [
        panel({ var: 'panel', ...sized(16, 48, 288, 170), vScrollBarSkin: '', elasticEnabled: true }, [
          ...[0, 1, 2, 3].map((row) =>
            list(
              { name: `${row}`, y: row * 84, width: 288, height: 78, spaceX: 8, hScrollBarSkin: '' },
              image({ skin: animal(row) }),
            ),
          ),
        ]),
      ]),
      card('进度与数字', 232, 487, 320, 233, [
        progressBar({ var: 'progress', ...sized(20, 56, 220, 30), skin: 'gallery/bar.png', sizeGrid: '10,20,10,20' }),
        hSlider({ var: 'slider', ...sized(20, 112, 220, 20), skin: 'gallery/slide.png', max: 10 }),
        vSlider({ var: 'rise', ...sized(272, 56, 20, 150), skin: 'gallery/rise.png' }),
        fontClip({ var: 'digits', ...at(130, 152), anchorX: 0.5, skin: 'gallery/digits.png', sheet: '0123456789' }),
      ]),
      card('输入与选择', 564, 242, 298, 233, [
        image({ ...sized(16, 48, 266, 50), skin: 'gallery/field.png', sizeGrid: '24,28,24,28' }),
        textInput({
          var: 'input',
          ...sized(32, 48, 234, 50),
          prompt: '请输入手机号',
          restrict: '0-9',
          maxChars: 11,
          fontSize: 24,
          color: ink,
        }),
        image({ ...sized(16, 106, 266, 58), skin: 'gallery/field.png', sizeGrid: '24,28,24,28' }),
        textArea({ var: 'area', ...sized(32, 114, 234, 46), prompt: '想说什么都可以写', fontSize: 20, color: ink }),
        comboBox({
          var: 'combo',
          ...sized(16, 172, 266, 48),
          labels: '北京,上海,广东,四川,浙江,湖南,湖北,山东',
          selectedIndex: 0,
          labelSize: 24,
          labelColor: ink,
        }),
      ]),
      card('绘图与遮罩', 564, 487, 298, 233, [
        drawing({ var: 'pie', ...sized(20, 64, 124, 124) }),
        image({ var: 'masked', ...sized(160, 66, 120, 120), skin: animal(2) }),
      ]),
      card('拖动', 874, 242, 426, 233, [
        image({ var: 'basket', ...at(296, 84), skin: 'gallery/basket.png' }),
        box(
          { var: 'pieces', mouseThrough: true },
          [0, 1, 2].map((i) => image({ ...at(24 + i * 86, 100), skin: animal(i) })),
        ),
      ]),
      card('动画', 874, 487, 426, 233, [
        box({ var: 'figure', ...sized(20, 50, 130, 170) }),
        clip({ ...at(168, 58), skin: 'gallery/faces.png', clipX: 6, interval: 400, autoPlay: true }),
        box({ ...at(168, 142) }, [image({ skin: animal(3) }, [script('gallery/Pulse')])]),
        button({
          var: 'film',
          ...sized(266, 90, 142, 80),
          skin: 'gallery/plate.png',
          stateNum: 2,
          sizeGrid: '30,30,36,30',
          label: '拍影片',
          labelSize: 28,
          labelColor: '#ffffff',
          labelStroke: 3,
          labelStrokeColor: '#b9750f',
          labelPadding: '0,0,8,0',
        }),
      ]),
    ]),
  ]),
) {}
