/** What so many pieces cost, exact to the cent. */
export const yuan = (price: number | string, quantity = 1): number => Math.round(Number(price) * quantity * 100) / 100
