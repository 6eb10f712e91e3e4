interface Price {
  actualPrice: number | string
  originPrice: number | string | null
}

/** What was never dearer may have no price from before. */
export const isReduced = ({ actualPrice, originPrice }: Price): boolean =>
  !!Number(originPrice) && Number(originPrice) !== Number(actualPrice)

/** What so many pieces cost, exact to the cent. */
export const yuan = (price: number | string, quantity = 1): number => Math.round(Number(price) * quantity * 100) / 100
