/** A province, a city or a district. */
export interface Area {
  areaCode: number
  shortName: string
  childList?: Area[] | null
}

/** The chosen area of each level, from the province down. Levels without areas are left out. */
export function pathAt(provinces: readonly Area[], indexes: readonly number[]): Area[] {
  const path: Area[] = []
  let areas: readonly Area[] = provinces
  for (const index of indexes) {
    const area = areas[index]
    if (!area) break
    path.push(area)
    areas = area.childList ?? []
  }
  return path
}

/** The indexes of a stored region's areas in the tree, as far as the tree has them. */
export function indexesOf(provinces: readonly Area[], region?: string | null): number[] {
  const indexes: number[] = []
  let areas: readonly Area[] = provinces
  for (const code of (region ?? '').split(',')) {
    const index = areas.findIndex(({ areaCode }) => areaCode === Number(code))
    if (index < 0) break
    indexes.push(index)
    areas = areas[index]!.childList ?? []
  }
  return indexes
}

/** What was typed after province, city and district. */
export function detailOf(address: string): string {
  const words = address.split(' ')
  return words.length > 3 ? words.slice(3).join(' ') : address
}
