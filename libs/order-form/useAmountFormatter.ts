import { useSelector } from 'react-redux'
import { getNumberFormatter, type NumberFormatter } from '@veltra/app-shared/formatting'
import { numberLocaleSelector } from '@veltra/app-shared/formatting/selectors'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { GetFiatCurrencies } from '@veltra/market-data/assets/selectors'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'

const MOST_DECIMALS = 10

/** Writes what the user can spend: money in cents, coins to their last digit without the zeros after it. */
export const useAmountFormatter = (assetId: string): NumberFormatter => {
  const locale = useSelector(numberLocaleSelector)
  const isMoney = assetId in useSelector(GetFiatCurrencies)
  const money = useParameterizedSelector(AssetFormatter, { assetId, decimalPrecision: 'display_decimals' })
  return isMoney ? money : getNumberFormatter(locale, { minFractions: 0, maxFractions: MOST_DECIMALS })
}
