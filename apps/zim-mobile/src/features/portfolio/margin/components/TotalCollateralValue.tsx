import { memo } from 'react'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { NumberValue } from '@veltra/framework/NumberValue'
import { DISPLAY_NULL_NUMBER } from '@veltra/market-data/constants'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import type { WithConversionFunctions } from '@veltra/portfolio/balances/conversion'
import { isBalancesLoadedSelector } from '@veltra/portfolio/balances/selectors'
import { useCollateralAssets } from '../hooks/useCollateralAssets'

/** What secures the user's margin trading, in one sum. */
export const TotalCollateralValue = memo(({ conversionFunctions }: WithConversionFunctions) => {
  const quote = useSelector(quoteSelector)
  const { getFormattedValue } = useGetFormattedValueAndCommonName({
    assetId: quote,
    decimalPrecision: 'display_decimals',
  })
  const total = useCollateralAssets(conversionFunctions)
    .reduce((sum, { price }) => sum.add(price), new NumberValue(0))
    .toNumber()
  const isKnown = useSelector(isBalancesLoadedSelector) && conversionFunctions.loaded
  return (
    <ZimTextDuo
      type="body2"
      textAlign="right"
      primaryText={isKnown ? getFormattedValue(total) : DISPLAY_NULL_NUMBER}
      secondaryText={isKnown ? getCommonAssetName(quote) : ''}
    />
  )
})
