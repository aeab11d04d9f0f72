import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { LoadingPriceAlertItem } from '@veltra/notifications/priceAlerts/rows/LoadingPriceAlertItem'

const ROWS = Array.from({ length: 8 }, (_, index) => index)

export const PriceAlertsLoadingState = () => {
  const { t } = useTranslation()
  return (
    <View role="progressbar" aria-label={t('Shared.loading')}>
      {ROWS.map(row => (
        <LoadingPriceAlertItem key={row} spacingTop={3} spacingBottom={2} spacingHorizontal={5} />
      ))}
    </View>
  )
}
