import { memo } from 'react'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import type { WithConversionFunctions } from '@veltra/portfolio/balances/conversion'
import { useCollateralAssets } from '../hooks/useCollateralAssets'

/** What secures the user's margin trading, in one sum. */
export const TotalCollateralValue = memo(({ conversionFunctions }: WithConversionFunctions) => {
  const quote = useSelector(quoteSelector)
  const { getFormattedValue } = useGetFormattedValueAndCommonName({
    assetId: quote,
    decimalPrecision: 'display_decimals',
  })
  const total = useCollateralAssets(conversionFunctions).reduce((sum, { price }) => sum + price, 0)
  return (
    <ZimTextDuo
      type="body2"
      primaryText={getFormattedValue(total)}
      secondaryText={getCommonAssetName(quote)}
    />
  )
})
