import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { useNavigationTransition } from '@veltra/charts/technical/navigationTransition'
import { useConstCallback } from '@veltra/design/hooks'
import { Text } from '@veltra/design/text'
import type { FormattedPriceAlertItem } from '@veltra/notifications/priceAlerts/priceAlertItem'
import { ActivePriceAlertItem } from '@veltra/notifications/priceAlerts/rows/ActivePriceAlertItem'
import { LoadingPriceAlertItem } from '@veltra/notifications/priceAlerts/rows/LoadingPriceAlertItem'
import { renderFailure, renderLoading, renderSectionHeader, ROW_SPACING } from '../components/cardRows'
import { useMarketParams } from '../hooks/useMarketParams'
import { useMarketTitle } from '../hooks/useMarketTitle'
import { useSectionRows, type SectionRow } from '../hooks/useSectionRows'
import type { SectionProps } from '../sections'
import { useMarketPriceAlerts } from './useMarketPriceAlerts'

const renderAlert = (item: FormattedPriceAlertItem): SectionRow => ({
  key: `alert-${item.id}`,
  content: <ActivePriceAlertItem {...ROW_SPACING} item={item} />,
})

/** One quiet line: most markets have none, and alerts for others may follow. */
const renderNoAlerts = (text: string): SectionRow => ({
  key: text,
  content: (
    <Text {...ROW_SPACING} tone="neutral" textAlign="center">
      {text}
    </Text>
  ),
})

/** The user's price alerts for this market, then some of others. */
export const PriceAlerts = (props: SectionProps) => {
  const { t } = useTranslation()
  const { baseSymbol: base, quoteSymbol: quote, instrument } = useMarketParams()
  const title = useMarketTitle()
  const alerts = useMarketPriceAlerts({ base, quote, instrument })
  const { currentAssetScreenAlerts: own, otherAlerts: others, hasFailed } = alerts
  const isLoading = useNavigationTransition() !== 'end' || alerts.isLoading
  const load = useConstCallback(alerts.load)

  const rows = useMemo(() => {
    const header = renderSectionHeader({ title })
    if (isLoading) return [header, ...renderLoading(LoadingPriceAlertItem, 'alerts')]
    if (hasFailed) return [header, renderFailure(load)]
    return [
      header,
      ...own.map(renderAlert),
      ...(own.length === 0 ? [renderNoAlerts(t('MarketDetails.emptyState.priceAlerts'))] : []),
      ...(others.length > 0 ? [renderSectionHeader({ title: t('MarketDetails.shared.other') })] : []),
      ...others.map(renderAlert),
    ]
  }, [t, title, isLoading, hasFailed, load, own, others])

  useSectionRows(props, rows)
  return null
}
