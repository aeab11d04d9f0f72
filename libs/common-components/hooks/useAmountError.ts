import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { NumberFormatter } from '@veltra/app-shared/formatting/numberFormatter'
import { isValidNumberInput } from '@veltra/app-shared/utils/numbers'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import { assetSelector } from '@veltra/market-data/assets/selectors'
import { DEFAULT_DECIMAL_PRECISION } from '@veltra/market-data/constants'

export type AmountErrorOptions = {
  assetId: string
  /** As typed, with a point before the decimals. */
  amount: string
  /** Each bound is empty where there is none. */
  maxNumber: string
  minNumber: string
  /** Writes the bounds. */
  numFormatter: NumberFormatter
}

/** No amount is above or below a bound that is no number. */
const readBound = (text: string) => new NumberValue(text && !Number.isNaN(Number(text)) ? text : NaN)

/** What is wrong with an amount that is to be moved or staked. */
export const useAmountError = ({ assetId, amount, ...bounds }: AmountErrorOptions) => {
  const { t } = useTranslation()
  const asset = useParameterizedSelector(assetSelector, { assetName: assetId })
  if (!asset || !amount) return null

  const maxDecimals = asset.funding_decimals ?? DEFAULT_DECIMAL_PRECISION
  if (!isValidNumberInput(amount, maxDecimals)) {
    const [, decimals = ''] = amount.split(/\.(.*)/s)
    return decimals.length > maxDecimals
      ? t('inputNumberError.tooManyDecimals', { maxDecimals })
      : t('inputNumberError.invalid')
  }

  const value = new NumberValue(amount)
  const max = readBound(bounds.maxNumber)
  const min = readBound(bounds.minNumber)
  const name = getCommonAssetName(assetId)
  const maximum = { maxNumber: bounds.numFormatter.format(bounds.maxNumber), assetId: name }
  if (max.eq(min) && !value.eq(max)) return t('inputNumberError.mustBeEqual', maximum)
  if (value.isZero()) return null
  if (value.gt(max)) return t('inputNumberError.tooHigh', maximum)
  if (value.lt(min)) {
    return t('inputNumberError.tooLow', {
      minNumber: bounds.numFormatter.format(bounds.minNumber),
      assetId: name,
    })
  }
  return null
}
