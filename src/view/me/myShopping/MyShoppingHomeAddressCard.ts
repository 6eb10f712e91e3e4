/*
 * Fills one address row from the info it is handed and, when the pen is tapped, calls the callback
 * in that info on its caller, with the address alone. The tap reads the info at that moment, so it
 * uses the latest one set.
 */
import type { Card } from '../../cards/Card'
import type { Address } from '../../common/address/AddressForm'
import { MyShoppingHomeAddressCardUI } from './layouts/MyShoppingHomeAddressCardUI'

interface AddressInfo {
  data: Address
  caller: object
  callback: (address: Address) => void
}

/** An address, and the pen that changes it. */
export class MyShoppingHomeAddressCard extends MyShoppingHomeAddressCardUI implements Card<AddressInfo> {
  private info!: AddressInfo

  constructor() {
    super()
    this._bt_modify.on('click', this, () => this.info.callback.call(this.info.caller, this.info.data))
  }

  getSprite(): this {
    return this
  }

  async setData(_where: number, info: AddressInfo): Promise<this> {
    this.info = info
    const { personName, phone, address, ifDefault } = info.data
    this._lab_name.text = personName
    this._lab_phone.text = phone
    this._lab_address.text = address
    this._img_default.visible = !!ifDefault
    // Both widths are set outright, because a card filled a second time may have held a default
    // address before.
    this._lab_address.width = ifDefault ? 515 : 597
    return this
  }

  clearData(): void {}

  getData(): Address {
    return this.info.data
  }
}
