import type { FormattedPriceAlertItem } from '@veltra/notifications/priceAlerts/priceAlertItem'
import { ActivePriceAlertItem } from '@veltra/notifications/priceAlerts/rows/ActivePriceAlertItem'
import { PriceAlertsList } from '../components/PriceAlertsList'
import { useActiveAlerts } from '../hooks/alertLists'

const renderAlert = ({ item }: { item: FormattedPriceAlertItem }) => <ActivePriceAlertItem item={item} />

export const ActivePriceAlerts = () => (
  <PriceAlertsList name="active" list={useActiveAlerts()} renderItem={renderAlert} />
)
