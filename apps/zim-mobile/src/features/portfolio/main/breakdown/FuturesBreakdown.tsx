import { useSelector } from 'react-redux'
import { futuresTradingEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { LabelWithTooltip } from '@veltra/common-components/label-with-tooltip'
import { hasFuturesAccountSelector, isFuturesFTUERestrictedSelector } from '@veltra/futures/slice/access'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { portfolioBalanceFuturesHasErrorSelector } from '@veltra/portfolio/balances/errorStates'
import { AmountText, GainText } from './AmountText'
import { PortfolioBalanceRow } from './PortfolioBalanceRow'
import { PortfolioBreakdownWarning } from './PortfolioBreakdownWarning'

interface FuturesBreakdownProps {
  /** Absent until it is known. */
  balance?: number
  unrealizedPnl?: number
  isLoading: boolean
}

/** The futures wallet, or the way to one. */
export const FuturesBreakdown = ({ balance, unrealizedPnl, isLoading }: FuturesBreakdownProps) => {
  const { navigate } = useNavigation()
  const hasAccount = useSelector(hasFuturesAccountSelector)
  const isRestricted = useSelector(isFuturesFTUERestrictedSelector)
  const isTradingEnabled = useSelector(futuresTradingEnabledSelector)
  const hasError = useSelector(portfolioBalanceFuturesHasErrorSelector)
  if (!hasAccount && isRestricted) return null

  const title = 'Portfolio.breakdown.futures'
  return (
    <PortfolioBalanceRow
      title={
        isTradingEnabled ? (
          title
        ) : (
          <LabelWithTooltip
            labelText={title}
            tooltipText="Portfolio.breakdown.futuresTooltip"
            openTooltipEvent="Portfolio screen - Futures pressed"
          />
        )
      }
      total={
        hasError ? (
          <PortfolioBreakdownWarning.Futures />
        ) : (
          <AmountText value={hasAccount ? balance : (balance ?? 0)} />
        )
      }
      variationValue={hasAccount && !hasError && <GainText value={unrealizedPnl} />}
      variationLabel={hasAccount ? 'Portfolio.breakdown.marginVariation' : 'futuresGetStarted.getStarted'}
      isLoading={isLoading}
      disabled={!isTradingEnabled}
      onPress={() => navigate(hasAccount ? Routes.PortfolioFutures : Routes.FuturesFTUE)}
    />
  )
}
