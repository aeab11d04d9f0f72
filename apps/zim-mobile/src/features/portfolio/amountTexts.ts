import { getCommonAssetName } from '@veltra/api/assetNames'
import type { NumberFormatter } from '@veltra/app-shared/formatting/numberFormatter'

type Formatter = Pick<NumberFormatter, 'formatToParts'>

const createAmountText =
  (missing: string) =>
  (
    assetId: string,
    formatter: Formatter,
    value?: number | null,
    withAssetCode = false,
    /** Marks gains too; losses always are. */
    withSign = false,
  ) => {
    if (typeof value !== 'number') return missing
    const amount = (withSign && value > 0 ? '+' : '') + formatter.formatToParts(value).formattedValue
    return withAssetCode ? `${amount} ${getCommonAssetName(assetId)}` : amount
  }

export const formattedValueOrUndefined = createAmountText('')
export const formattedValueOrDash = createAmountText('–')

/** The tone of a gain or a loss. */
export const getTextColor = (value?: number | null) => {
  if (!value) return 'primary'
  return value > 0 ? 'positive' : 'negative'
}
