import { useState } from 'react'
import { SampleScreen } from '@veltra/common-components/gallery/SampleScreen'
import { Layout } from '@veltra/design/layout'
import type { FormattedHistoryPriceAlertItem } from '@veltra/notifications/priceAlerts/priceAlertItem'
import { ActivePriceAlertItem } from '@veltra/notifications/priceAlerts/rows/ActivePriceAlertItem'
import { LoadingPriceAlertItem } from '@veltra/notifications/priceAlerts/rows/LoadingPriceAlertItem'
import { DisabledPermissionsBanner } from '../priceAlerts/components/DisabledPermissionsBanner'
import { HistoryPriceAlertItem } from '../priceAlerts/components/HistoryPriceAlertItem'

const PAIR: Omit<FormattedHistoryPriceAlertItem, 'triggeredAt'> = {
  id: 1,
  base: 'XBT',
  quote: 'USD',
  asset: 'BTC/USD',
  quoteCurrency: 'USD',
  predicate: 'ge',
  alertTriggerPrice: 100_000,
}
const FUTURE = { ...PAIR, instrument: 'PF_XBTUSD', marketDescription: 'Perp', predicate: 'lt' } as const
const DAY_IN_SECONDS = 86_400

const Rows = () => {
  const [now] = useState(() => Date.now() / 1000)
  return (
    <Layout gap={4} spacingVertical={5}>
      <ActivePriceAlertItem item={PAIR} />
      <ActivePriceAlertItem item={FUTURE} />
      <HistoryPriceAlertItem item={{ ...PAIR, triggeredAt: now }} />
      <HistoryPriceAlertItem item={{ ...FUTURE, triggeredAt: now - DAY_IN_SECONDS }} />
      <LoadingPriceAlertItem spacingHorizontal={5} />
      <DisabledPermissionsBanner />
    </Layout>
  )
}

export const PriceAlertGallery = () => <SampleScreen component={Rows} height={480} />
