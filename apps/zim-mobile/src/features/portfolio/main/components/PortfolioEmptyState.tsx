import { useTranslation } from 'react-i18next'
import { EmptyTabOverview } from '@veltra/common-components/empty-states'
import { FTUECard } from '@veltra/onboarding/FTUECard'
import { useEmptyStateStyle } from '@veltra/onboarding/useEmptyStateStyle'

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
