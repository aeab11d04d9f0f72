import { useSelector } from 'react-redux'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { priceAlertsEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import { BellButton } from './BellButton'
import { PortfolioValue } from './PortfolioValue'

const SignedInWidget = () => {
  const appQuote = useSelector(quoteSelector)
  const { getFormattedValue } = useGetFormattedValueAndCommonName({
    assetId: appQuote,
    decimalPrecision: 'display_decimals',
    isShort: true,
  })
  const hasAlerts = useSelector(priceAlertsEnabledSelector)
  return (
    <PortfolioValue
      appQuote={appQuote}
      getFormattedValue={getFormattedValue}
      right={hasAlerts ? <BellButton /> : undefined}
    />
  )
}

/** What the user owns, above the markets. */
export const PortfolioWidget = () => (useSelector(isAuthenticatedSelector) ? <SignedInWidget /> : null)
