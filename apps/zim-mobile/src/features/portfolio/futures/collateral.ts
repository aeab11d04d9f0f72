import { getInverseCommonAssetName, unitOfAsset } from '@veltra/api/assetNames'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { ConversionFunctions } from '@veltra/portfolio/balances/conversion'

export interface FuturesCollateral {
  readonly asset: string
  readonly balance: number
  /** In the user's currency; absent without a price. */
  readonly balanceInQuote?: number
  /** Its part in the value of all collateral. */
  readonly percent?: number
}

const MISSING = Number.POSITIVE_INFINITY

/** What the futures wallet holds, the most valuable first; what has no price stands before all. */
export const getFuturesCollateral = (
  quantities: Readonly<Record<string, number>>,
  getPrice: ConversionFunctions['getConvertedPriceToAppCurrency'],
): readonly FuturesCollateral[] => {
  const held = Object.entries(quantities)
    .filter(([, balance]) => balance !== 0)
    .map(([code, balance]) => {
      const asset = getInverseCommonAssetName(code)
      const price = getPrice(unitOfAsset(asset))
      const balanceInQuote = price === null ? undefined : new NumberValue(balance).multiply(price).toNumber()
      return { asset, balance, balanceInQuote }
    })
  const total = held.reduce((sum, { balanceInQuote = 0 }) => sum.add(balanceInQuote), new NumberValue(0))
  return held
    .map(collateral => {
      const { balanceInQuote } = collateral
      if (!balanceInQuote || total.eq(0)) return collateral
      return { ...collateral, percent: new NumberValue(balanceInQuote).divide(total).toNumber() }
    })
    .toSorted((a, b) => {
      const [valueOfA = MISSING, valueOfB = MISSING] = [a.balanceInQuote, b.balanceInQuote]
      return valueOfA === valueOfB ? 0 : valueOfA - valueOfB
    })
    .toReversed()
}
