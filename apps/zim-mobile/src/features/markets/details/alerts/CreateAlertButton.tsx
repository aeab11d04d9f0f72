import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { priceAlertsEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { IconButton } from '@veltra/design/icon-button'
import { Bell } from '@veltra/design/icons/Bell'
import { NumberValue } from '@veltra/framework/NumberValue'
import { tickersService } from '@veltra/market-data/tickers/service'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { formatPriceAlertPrice } from '@veltra/notifications/priceAlerts/formatPriceAlertPrice'
import { useMarketParams } from '../hooks/useMarketParams'

/** Begins an alert for the price of this market, at what is asked now. */
export const CreateAlertButton = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const { baseSymbol, quoteSymbol, instrument } = useMarketParams()
  const isSignedIn = useSelector(isAuthenticatedSelector)
  const areAlertsEnabled = useSelector(priceAlertsEnabledSelector)
  if (!isSignedIn || !areAlertsEnabled) return null

  const create = () => {
    const ask = tickersService.getTicker(baseSymbol, quoteSymbol, instrument)?.ask
    navigate(Routes.CreateAlertPanel, {
      instrument,
      initialPredicate: 'ge',
      initialAsset: `${baseSymbol}/${quoteSymbol}`,
      initialPrice: ask ? formatPriceAlertPrice(new NumberValue(ask).toString()) : undefined,
    })
  }
  return (
    <IconButton
      icon={Bell}
      emphasis="medium"
      tone="neutral"
      zimHasBlurBackground
      accessibilityLabel={t('MarketDetails.createAlert')}
      onPress={create}
    />
  )
}
