/*
 * Makes formatters that write numbers with a given decimal separator, in full or shortened with a
 * unit.
 */
import { getShortUnit } from '@veltra/app-shared/formatting/shortUnits'

const DECIMALS = 2

export const formatNumber = (decimals: number, separator: string) => (value: number) =>
  value.toFixed(decimals).replace('.', separator)

/** Such as "1.25K", in the language's own words. */
export const formatCompact = (locale: string, separator: string) => (value: number) => {
  const [power, unit] = getShortUnit(locale, Math.abs(value), DECIMALS)
  const size = value / 10 ** power
  const decimals = Math.abs(size) < 1000 ? DECIMALS : 0
  // Going through Number drops trailing zeros: "1.50" becomes "1.5".
  return String(Number(size.toFixed(decimals))).replace('.', separator) + unit
}
