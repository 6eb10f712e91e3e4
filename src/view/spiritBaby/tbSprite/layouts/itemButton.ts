import { type Element, fontClip, image } from '../../../../engine'

const dir = 'spiritBaby/tb_sprite/public/image'

/** How many of an item the child has. */
export const count = <const P extends object>(place: P) =>
  fontClip({
    name: 'n_num',
    skin: `${dir}/menu_font_09.png`,
    sheet: '1234567890x',
    // until the server has told the count
    value: '',
    centerX: 0,
    ...place,
  })

/** A care item on its plate, with its count below. Its name is the item's id. */
export const itemButton = <const V extends string, const C extends readonly Element[] = readonly []>(
  name: V,
  item: number,
  picture: string,
  x: number,
  more?: C,
) =>
  image(
    {
      var: name,
      name: String(item),
      skin: `${dir}/img_item.png`,
      width: 94,
      height: 94,
      anchorX: 0.5,
      anchorY: 0.5,
      x,
      y: 47,
    },
    [
      image({ name: 'img', skin: picture, centerX: 0, centerY: -6 }),
      count({ top: 94 }),
      ...((more ?? []) as C),
    ] as const,
  )
