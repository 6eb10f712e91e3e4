import { load, PROTO, request, requestList, send, userId, ViewUtil } from '../../../core'
import type { Node, View } from '../../../engine'
import type { ParamReqOpenUI } from '../../../framework'
import { offerAgain } from '../offerAgain'
import { withoutCountry } from '../withoutCountry'
import { type Area, detailOf, indexesOf, pathAt } from './areas'
import { AddressFormUI } from './layouts/AddressFormUI'

declare module '../../../engine/display/elements' {
  interface Runtimes {
    'view/common/AddressForm': AddressForm
  }
}

/** An address as the server lists it. */
export interface Address {
  id: number | string
  personName: string | null
  phone: string
  /** Province, city, district and the rest, parted by blanks. */
  address: string | null
  ifDefault: boolean | number
  /** The codes of province, city and district, parted by commas. */
  region?: string | null
  /** The whole number. The server sends it only with a single address, not with the list. */
  phoneDecrypt?: string
}

/** Gives an empty list when the addresses can't be had: then a button in `place` offers to `ask` again. */
export async function loadAddresses(page: View, place: Node, ask: () => unknown): Promise<Address[]> {
  const reply = requestList<Address>(PROTO.ME_SHOPPING_GET_ADDRESS)
  const addresses = await load(page, reply, { failed: '请求收货地址失败' })
  if (offerAgain(place, ask, addresses, page)) return []
  if (!addresses.length) ViewUtil.tips({ content: '还没有添加收货地址哦' })
  return addresses
}

/** Where a parent writes down where parcels go. */
export class AddressForm extends AddressFormUI {
  /** The page that shows the form. */
  callPage?: ParamReqOpenUI
  /** Called when the form is done with: whether the server's list has changed, and which address was deleted. */
  closeHandler: ((changed: boolean, deleted?: Address['id']) => void) | null = null

  private _addressId: number | string | null = null
  private _allCities: Area[] = []
  /** Province, city and district; what is missing has not been chosen. */
  private chosen: number[] = []
  private region?: string | null
  private readonly combos = [this._combo_province, this._combo_city, this._combo_district]

  constructor() {
    super()
    this._input_phone.shorten = withoutCountry
    this.combos.forEach((combo, level) => {
      combo.selectHandler = (index) => this.choose(level, index)
      // without areas there is nothing to open, so the tap asks for them
      combo.on('click', this, this.getAllCities, [true])
    })
    this._bt_saveAddress.on('click', this, this.saveAddress)
    this._bt_delect_address.on('click', this, this.delectAddress)
  }

  override onEnable(): void {
    this.getAllCities()
  }

  // ---- what it shows

  addNewAress(): void {
    this.fill(null, { personName: '', phone: '', address: '', ifDefault: false })
    this.choose(0, 0)
  }

  /** Asks for the whole address, since a list hides a part of the phone number. Gives whether the form shows it. */
  async edit({ id }: Address): Promise<boolean> {
    const detail = request<Address>(`${PROTO.GET_ADDRESS_DETAIL}/${id}`, { id })
    const address = await load(this, detail, { failed: '获取地址详情失败', missing: null })
    if (!address) return false
    this.fill(id, address)
    this.showRegion(address.region)
    return true
  }

  private fill(
    id: number | string | null,
    { personName, phone, phoneDecrypt, address, ifDefault }: Omit<Address, 'id'>,
  ): void {
    this.getAllCities()
    this._addressId = id
    this._input_name.text = personName
    this._input_phone.text = phoneDecrypt ?? phone
    this._input_address.text = detailOf(address ?? '')
    this._checkbox.selected = !!ifDefault
  }

  // ---- the areas

  /** `loading` when the parent has tapped there, and waits for the areas. */
  private async getAllCities(loading = false): Promise<void> {
    if (this._allCities.length) return
    const areas = await load(this, request<Area[]>(PROTO.GET_ALL_CITIES, {}, { loading }), {
      failed: '获取省市区列表失败',
    })
    // asked twice, and the parent has chosen from the first answer
    if (!areas || this._allCities.length) return
    this._allCities = areas
    // the form may have been opened meanwhile
    if (this._addressId === null) this.choose(0, 0)
    else this.showRegion(this.region)
  }

  private showRegion(region?: string | null): void {
    this.region = region
    this.chosen = indexesOf(this._allCities, region)
    this.showAreas()
  }

  /** The levels below start with their first area. */
  private choose(level: number, index: number): void {
    this.chosen = [...this.chosen.slice(0, level), index, 0, 0].slice(0, this.combos.length)
    this.showAreas()
  }

  private showAreas(): void {
    const path = pathAt(this._allCities, this.chosen)
    this.combos.forEach((combo, level) => {
      const areas = level === 0 ? this._allCities : (path[level - 1]?.childList ?? [])
      combo.labels = areas.map(({ shortName }) => shortName).join()
      combo.selectedIndex = path[level] ? this.chosen[level]! : -1
    })
  }

  // ---- the server

  /** What is wrong with the form. */
  private get flaw(): string | undefined {
    const phone = this._input_phone.text
    const last = pathAt(this._allCities, this.chosen).at(-1)
    const flaws: [boolean, string][] = [
      [!this._input_name.text, '请输入姓名'],
      [!phone || phone.includes('*'), '请输入电话号码'],
      [phone.length < 5 || phone.length > 12, '电话号码长度需要在5-12之间'],
      [!this._input_address.text, '请输入详细地址'],
      [!last || !!last.childList?.length, '请选择所在地'],
    ]
    return flaws.find(([wrong]) => wrong)?.[1]
  }

  private async saveAddress(): Promise<void> {
    const { flaw } = this
    if (flaw) {
      ViewUtil.tips({ content: flaw })
      return
    }
    const path = pathAt(this._allCities, this.chosen)
    // some cities have no districts: their place stays empty
    const areas = this.combos.map((_, level) => path[level])
    const saving = request(PROTO.ME_SHOPPING_ADD_MODIFY_ADDRESS, {
      id: this._addressId,
      personName: this._input_name.text,
      address: [...areas.map((area) => area?.shortName ?? ''), this._input_address.text].join(' '),
      phone: this._input_phone.text,
      ifDefault: this._checkbox.selected ? 1 : 0,
      userId: userId(),
      areaCode: 0,
      countryId: 0,
      email: '',
      region: areas.map((area) => area?.areaCode ?? '').join(),
    })
    if (await load(this, saving, { failed: '保存地址失败', missing: null })) this.closeHandler?.(true)
  }

  private delectAddress(): void {
    const id = this._addressId
    if (id === null) {
      this.closeHandler?.(false)
      return
    }
    ViewUtil.showAlertView({
      desc: '确定要删除该地址吗？',
      callPage: this.callPage,
      btLeftCallback: () => this.deleteStored(id),
    })
  }

  private async deleteStored(addressId: Address['id']): Promise<void> {
    const failed = '删除地址失败'
    const reply = await load(this, send(PROTO.ME_SHOPPING_DELETE_ADDRESS, { addressId }), { failed })
    if (!reply) return
    const deleted = !!reply.respData
    ViewUtil.tips({ content: deleted ? '删除地址成功' : failed })
    if (deleted) this.closeHandler?.(true, addressId)
  }
}
