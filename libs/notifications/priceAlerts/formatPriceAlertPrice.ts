/** Writes a price as the form of an alert shows it, with two decimals or more. */
export const formatPriceAlertPrice = (price: string) => {
  const [, decimals] = price.split('.')
  if (decimals === undefined) return `${price}.00`
  return decimals.length < 2 ? `${price}0` : price
}
