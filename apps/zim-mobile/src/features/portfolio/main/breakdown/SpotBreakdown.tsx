import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { formatPercentage } from '@veltra/app-shared/formatting/numberFormatter'
import { addTestID } from '@veltra/common-components/legacy/addTestID'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { portfolioBalanceSpotHasErrorSelector } from '@veltra/portfolio/balances/errorStates'
import { lastHistoricalItemSelector } from '@veltra/portfolio/history/selectors'
import { getTextColor } from '../../amountTexts'
import { AmountText } from './AmountText'
import { PortfolioBalanceRow } from './PortfolioBalanceRow'
import { PortfolioBreakdownWarning } from './PortfolioBreakdownWarning'

interface SpotBreakdownProps {
  balance?: number
  /** In per cent since the last day of the history; null while it can't be told. */
  variation: number | null
}

/** The spot account, and what has come of it since the last full day. */
export const SpotBreakdown = ({ balance, variation }: SpotBreakdownProps) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const hasError = useSelector(portfolioBalanceSpotHasErrorSelector)
  // What shows as nothing is neither a gain nor a loss.
  const shownVariation = Number(variation?.toFixed(2) ?? 0)
  const since = useSelector(lastHistoricalItemSelector)?.time
  return (
    <PortfolioBalanceRow
      title="Portfolio.breakdown.spot"
      total={hasError ? <PortfolioBreakdownWarning.Spot /> : <AmountText value={balance} />}
      isLoadingMainValue={balance === undefined && !hasError}
      variationLabel={
        since &&
        t('Portfolio.breakdown.spotVariation', { date: t('DATE_MED', { val: new Date(since * 1000) }) })
      }
      variationValue={!hasError && formatPercentage(shownVariation, true, true)}
      variationColor={getTextColor(shownVariation)}
      isLoadingVariationValue={!variation && !hasError}
      onPress={() => navigate(Routes.PortfolioSpot)}
      testID={addTestID('portfolioSpotValue')}
    />
  )
}
