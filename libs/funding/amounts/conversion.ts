import { NumberValue } from '@veltra/framework/NumberValue'

/** What an amount is counted in: the asset itself, or the user's currency. */
export type AmountUnit = 'asset' | 'quote'

/** To the nearest, and half a unit away from zero. */
const round = (value: NumberValue, decimals: number) => {
  if (!value.isFinite()) return 0
  const half = `${value.lt(0) ? '-' : ''}0.${'0'.repeat(decimals)}5`
  return value.add(half).withDecimals(decimals).toNumber()
}

interface Conversion {
  unit: AmountUnit
  /** Of one unit of the asset in the user's currency; 0 while nobody knows. */
  price: number
  decimals: Readonly<Record<AmountUnit, number>>
}

export const createConversion = ({ unit, price, decimals }: Conversion) => {
  const toQuote = (amount: number) => round(new NumberValue(amount).multiply(price), decimals.quote)
  const toAsset = (amount: number) => round(new NumberValue(amount).divide(price), decimals.asset)
  return {
    /** From the asset to the unit. */
    convert: (amount: number) => (unit === 'asset' ? amount : toQuote(amount)),
    /** From the unit to the other one. */
    convertBack: unit === 'asset' ? toQuote : toAsset,
  }
}
