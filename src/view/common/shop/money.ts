interface Price {
  actualPrice: number | string
  originPrice: number | string | null
}

/** Whether there is an old price to show. Goods that were never dearer may have none. */
export const isReduced = ({ actualPrice, originPrice }: Price): boolean =>
  !!Number(originPrice) && Number(originPrice) !== Number(actualPrice)

/** What so many pieces cost, exact to the cent. */
export const yuan = (price: number | string, quantity = 1): number => Math.round(Number(price) * quantity * 100) / 100
