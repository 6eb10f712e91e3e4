/*
 * Lays out one row of the address list: a framed box with select icon, name, phone and address,
 * and an edit button at its right end. `AddressListItem` fills the parts by their `var` names.
 */
import { image, label, pageLayout, shape, view } from '../../../engine'
import { ink, press, soft } from '../../common/layouts/look'

const dir = 'pages/mall/image'

/**
 * `btnEdit` is a sibling of `box`, not its child, so a tap on it does not travel up to the handler
 * that chooses the address.
 */
export class AddressListItemUI extends pageLayout(
  'mall.AddressListItem',
  view({ width: 1078, height: 82 }, [
    image({ var: 'box', skin: `${dir}/img_row.png`, sizeGrid: '30,30,30,30', width: 1078, height: 82 }, [
      image({ var: 'iconSelect', skin: `${dir}/icon_unselected.png`, anchorX: 0.5, x: 46, centerY: -3 }),
      label({ var: 'txtName', fontSize: 30, bold: true, color: ink, align: 'center', x: 84, centerY: -3, width: 157 }),
      label({ var: 'txtPhone', fontSize: 28, color: soft, x: 262, centerY: -3 }),
      label({ var: 'txtAddress', fontSize: 28, color: soft, x: 480, centerY: -3 }),
    ]),
    image({ var: 'btnEdit', skin: `${dir}/btn_edit.png`, right: 46, centerY: -3 }, [
      // the whole end of the row: a tap beside the pencil would choose this address
      shape({ renderType: 'hit', x: -44, y: -7, width: 152, height: 82 }),
      ...press,
    ]),
  ]),
) {}
