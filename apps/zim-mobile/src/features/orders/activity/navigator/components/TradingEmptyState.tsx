import { useTranslation } from 'react-i18next'
import { EmptyTabOverview } from '@veltra/common-components/empty-states'
import { FTUECard } from '@veltra/orders/firstSteps/FTUECard'
import { useEmptyStateStyle } from '@veltra/orders/firstSteps/useEmptyStateStyle'

/** The tab of who has never traded. */
export const TradingEmptyState = () => {
  const { t } = useTranslation()
  return (
    <>
      <EmptyTabOverview
        title={t('Trades.emptyState.title')}
        description={t('Trades.emptyState.description')}
        illustration="noTrade"
        {...useEmptyStateStyle()}
      />
      <FTUECard />
    </>
  )
}
