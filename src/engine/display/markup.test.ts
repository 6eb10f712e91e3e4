/*
 * Checks what `readMarkup` makes of small HTML samples. The table compares only the joined text of
 * the runs, so it cannot tell where one run ends; the last test compares the runs themselves, with
 * their faces and the width.
 */
import { expect, test } from 'vitest'
import { readMarkup } from './markup'

const base = { size: 20, color: '#000000' }
const text = (html: string) => readMarkup(html, base).runs.map((run) => run.text).join('') // biome-ignore format: short

test.each([
  ['<p>一</p><p>二<br>三</p>', '一\n二\n三'],
  ['<p>一</p><p><br></p><p>二</p>', '一\n\n二'],
  [' 一\n  二 &lt;b&gt;&nbsp;&#19977;&#x56DB; ', '一 二 <b>\u00a0三四 '],
  ['a<script>alert("</p>")</script><style>p{}</style><!-- <b>x</b> -->b', 'ab'],
  ['<img src=x onerror="alert(1)>"><a href="javascript:alert(1)">点</a><iframe src=x>x</iframe>', '点'],
  ['<ul><li>一</li><li>二</li></ul>', '• 一\n• 二'],
  ['1 < 2 </b> <3', '1 < 2 <3'],
  ['<script>never closed', ''],
])('%s', (html, expected) => expect(text(html)).toBe(expected))

test('looks nest, and fall back to what was before', () => {
  const html = `<div style="color:#FFF;font-size:24px;font-weight:400;width:650px;line-height:42px">同学
    <span style='color: red; background: url(//x)'><b>小明</b></span>来<font color="url(x)">了</font></div>`
  const { runs, width } = readMarkup(html, { ...base, bold: true })
  // 400 turns off the bold of the base, and the colour comes back in lower case. `url(x)` is no
  // colour, so the text in `font` keeps this face.
  const outer = { size: 24, color: '#fff', bold: false, lineHeight: 42 }
  expect(width).toBe(650)
  expect(runs).toEqual([
    { text: '同学 ', face: outer },
    { text: '小明', face: { ...outer, color: 'red', bold: true } },
    { text: '来', face: outer },
    { text: '了', face: outer },
  ])
})
