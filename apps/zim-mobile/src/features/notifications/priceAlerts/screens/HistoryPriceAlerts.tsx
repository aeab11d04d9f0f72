import { spacing } from '@veltra/design/tokens/metrics'
import type { FormattedHistoryPriceAlertItem } from '@veltra/notifications/priceAlerts/priceAlertItem'
import { HistoryPriceAlertItem } from '../components/HistoryPriceAlertItem'
import { PriceAlertsList } from '../components/PriceAlertsList'
import { useHistoryAlerts } from '../hooks/alertLists'

const renderAlert = ({ item }: { item: FormattedHistoryPriceAlertItem }) => (
  <HistoryPriceAlertItem item={item} timeTextType="caption1" />
)

export const HistoryPriceAlerts = () => (
  <PriceAlertsList name="history" list={useHistoryAlerts()} renderItem={renderAlert} gap={spacing[5]} />
)
