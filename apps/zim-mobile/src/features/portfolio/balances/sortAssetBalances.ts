type Prices = Readonly<Record<string, number | null | undefined>>

/** Puts the larger value first, and what the user has none of last, by name. */
export const sortAssetBalances = (
  a: string,
  b: string,
  quantityOfA: number,
  quantityOfB: number,
  getAssetName: (asset: string) => string,
  prices: Prices,
) => {
  if (!quantityOfA && !quantityOfB) return getAssetName(a).localeCompare(getAssetName(b))
  if (!quantityOfA) return 1
  if (!quantityOfB) return -1
  return quantityOfB * (prices[b] ?? 0) - quantityOfA * (prices[a] ?? 0)
}
