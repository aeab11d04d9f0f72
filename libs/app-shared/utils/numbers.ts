import { getCommonAssetName } from '@veltra/api/assetNames'
import { NumberValue } from '@veltra/framework/NumberValue'
import { formatPercentage, type NumberFormatter } from '../formatting/numberFormatter'

export { isValidNumberInput } from './isValidNumberInput'

const SATS_IN_A_BITCOIN = 100_000_000

export const convertSatsToBtc = (sats: number | string) => new NumberValue(sats).divide(SATS_IN_A_BITCOIN)

/** The share that a value has in the whole, in per cent and without the sign: "12.50". */
export const getBalancePercentage = (value: number, total: number) => {
  const share = new NumberValue(value).multiply(100).divide(total)
  return formatPercentage(share.isFinite() ? share.toNumber() : 0, false, false, true)
}

/** Nothing for zero, for what is missing and for what is no number. */
export const stringToNumberOrUndefined = (value: string | number | null | undefined) =>
  Number(value ?? 0) || undefined

/** The power of ten of a positive number: 2 for 250, -3 for 0.001. */
export const getOrderOfMagnitude = (value: number) => Math.floor(Math.log10(value))

/** "+12.50 USD" */
export const formatNetPnlValue = (value: number, assetId: string, formatter: NumberFormatter) => {
  const sign = value > 0 ? '+' : value < 0 ? '-' : ''
  return `${sign}${formatter.format(Math.abs(value))} ${getCommonAssetName(assetId)}`
}
