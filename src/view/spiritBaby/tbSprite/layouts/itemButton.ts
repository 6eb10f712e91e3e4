import { type Element, fontClip, image } from '../../../../engine'

const dir = 'spiritBaby/tb_sprite/public/image'

/** A care item on its plate, with how many of it the child has. Its name is the item's id. */
export const itemButton = <const V extends string, const C extends readonly Element[] = readonly []>(
  name: V,
  item: number,
  picture: string,
  x: number,
  more?: C,
  y = 47,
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
      y,
    },
    [
      image({ name: 'img', skin: picture, centerX: 0, centerY: -6 }),
      fontClip({
        name: 'n_num',
        skin: `${dir}/menu_font_09.png`,
        sheet: '1234567890x',
        // until the server has told
        value: '',
        centerX: 0,
        bottom: -12,
      }),
      ...((more ?? []) as C),
    ] as const,
  )
