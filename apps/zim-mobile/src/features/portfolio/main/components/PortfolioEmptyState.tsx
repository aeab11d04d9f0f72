import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { EmptyTabOverview } from '@veltra/common-components/empty-states'
import { FTUECard } from '@veltra/orders/firstSteps/FTUECard'
import { useEmptyStateStyle } from '@veltra/orders/firstSteps/useEmptyStateStyle'
import { hasDepositUnderWaySelector } from '@veltra/portfolio/ledger/selectors'

/** Invites who has nothing yet, or is signed out. Whoever has just paid in hears that it is on its way. */
export const PortfolioEmptyState = () => {
  const { t } = useTranslation()
  const isAwaited = useSelector(hasDepositUnderWaySelector)
  return (
    <>
      <EmptyTabOverview
        title={t(isAwaited ? 'Funding.depositInitiated' : 'Portfolio.emptyState.title')}
        description={t(isAwaited ? 'Funding.depositFundsProcessed' : 'Portfolio.emptyState.description')}
        illustration="spotCoin"
        {...useEmptyStateStyle()}
      />
      <FTUECard />
    </>
  )
}
