import { useSelector } from 'react-redux'
import { LabelWithTooltip } from '@veltra/common-components/label-with-tooltip'
import { getFigureStatus, type Figure } from '@veltra/framework/sum'
import { isFuturesFTUERestrictedSelector, knownFuturesAccountSelector } from '@veltra/futures/slice/access'
import { isFuturesTradingOfferedSelector } from '@veltra/market-data/futures'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { GainText } from './AmountText'
import { PortfolioBalanceRow } from './PortfolioBalanceRow'
import { FigureText } from './PortfolioBreakdownWarning'

interface FuturesBreakdownProps {
  /** With or without what its positions have gained. */
  figure: Figure
  unrealizedPnl?: number
}

/** The futures wallet, or the way to one. */
export const FuturesBreakdown = ({ figure, unrealizedPnl }: FuturesBreakdownProps) => {
  const { navigate } = useNavigation()
  const hasAccount = useSelector(knownFuturesAccountSelector)
  const isRestricted = useSelector(isFuturesFTUERestrictedSelector)
  const isTradingEnabled = useSelector(isFuturesTradingOfferedSelector)
  if (hasAccount === false && isRestricted) return null

  const title = 'Portfolio.breakdown.futures'
  // Nobody is invited as long as there may be an account.
  const isInvitation = hasAccount === false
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
      total={<FigureText figure={figure} part="Futures" />}
      variationValue={!isInvitation && <GainText value={unrealizedPnl} />}
      variationLabel={isInvitation ? 'futuresGetStarted.getStarted' : 'Portfolio.breakdown.marginVariation'}
      isLoading={getFigureStatus(figure) === 'loading'}
      disabled={!isTradingEnabled}
      onPress={() => navigate(isInvitation ? Routes.FuturesFTUE : Routes.PortfolioFutures)}
    />
  )
}
