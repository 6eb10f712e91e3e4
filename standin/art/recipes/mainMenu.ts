import * as kit from '../kit'

/** An emoji with its word below, for the middle of a yellow button. */
function sign(icon: string, word: string, width = 104, height = 96): kit.Picture {
  const letters = Math.min(height * 0.3, (width * 0.92) / word.length)
  const image = height * 0.66
  const words = kit.caption(word, letters, 'sun')
  return kit.picture(
    width,
    height,
    kit.emoji(icon, (width - image) / 2, 0, image) + kit.at(words, (width - words.width) / 2, height - words.height),
  )
}

/** The strip under the buttons, over the screen's edge. */
const strip = () => kit.picture(79, 750, kit.area(0, 0, 140, 750, '#fff', 36) + kit.area(5, 6, 140, 738, '#d2f0ff', 32))

/** What both main pages have round their cards. */
export const mainMenu = (): Record<string, kit.Picture> => ({
  'img_user.png': kit.plain(270, 84, 'cream', 42),
  'img_celan.png': strip(),
  'img_font_tz.png': sign('books', '拓展'),
  'img_font_fx.png': sign('pencil', '复习'),
  'img_font_txh.png': sign('graduation-cap', '同学会'),
  'img_font_shop.png': sign('shopping-bags', '商城'),
  'img_font_kcfx.png': sign('open-book', '课程复习', 94, 88),
  'img_font_ctb.png': sign('notebook', '错题本', 94, 88),
  'img_font_sign.png': sign('spiral-calendar', '签到', 104, 66),
  'img_font_activity.png': sign('party-popper', '活动', 104, 66),
})
