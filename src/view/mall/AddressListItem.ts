/*
 * Fills one row of the address list and passes its taps to the callbacks of the list's owner, with
 * `caller` as their `this`.
 */
import { shorten } from '../../core'
import type { Address } from '../common/address/AddressForm'
import { AddressListItemUI } from './layouts/AddressListItemUI'

/** One address in a line, ticked when it is the chosen one. */
export class AddressListItem extends AddressListItemUI {
  setData(
    data: Address,
    selectedId: number,
    caller: object,
    selectCallback: (id: Address['id']) => void,
    editCallback: (data: Address) => void,
  ): void {
    const { id, personName, phone, address } = data
    // The id is made a number first, because a strict comparison with a string id would fail.
    const chosen = Number(id) === selectedId
    this.iconSelect.skin = `pages/mall/image/icon_${chosen ? 'selected' : 'unselected'}.png`
    this.txtName.text = shorten(personName ?? '', 4)
    this.txtPhone.text = phone
    this.txtAddress.text = shorten(address ?? '', 14)
    // The same row can be filled again; without `offAll` an older handler would still answer with
    // its former address.
    this.box.offAll('click').on('click', this, () => {
      if (!chosen) selectCallback.call(caller, id)
    })
    this.btnEdit.offAll('click').on('click', this, () => editCallback.call(caller, data))
  }
}
