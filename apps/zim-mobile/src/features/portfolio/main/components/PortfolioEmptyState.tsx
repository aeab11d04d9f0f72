import { useTranslation } from 'react-i18next'
import { EmptyTabOverview } from '@veltra/common-components/empty-states'
import { FTUECard } from '@veltra/orders/firstSteps/FTUECard'
import { useEmptyStateStyle } from '@veltra/orders/firstSteps/useEmptyStateStyle'

/** Invites who has nothing yet, or is signed out. */
export const PortfolioEmptyState = () => {
  const { t } = useTranslation()
  return (
    <>
      <EmptyTabOverview
        title={t('Portfolio.emptyState.title')}
        description={t('Portfolio.emptyState.description')}
        illustration="spotCoin"
        {...useEmptyStateStyle()}
      />
      <FTUECard />
    </>
  )
}
