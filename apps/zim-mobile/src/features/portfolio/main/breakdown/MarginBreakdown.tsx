import { useSelector } from 'react-redux'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { addTestID } from '@veltra/common-components/legacy/addTestID'
import { useTradeBalanceData } from '@veltra/common-components/polling/useTradeBalanceData'
import { Text } from '@veltra/design/text'
import { useMarginHealth } from '@veltra/margin/account/health'
import { marginLevelSelector } from '@veltra/margin/account/marginFigures'
import { isLoadingFistTimeOpenBundledPositionsSelector } from '@veltra/margin/positions/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { portfolioBalanceMarginHasErrorSelector } from '@veltra/portfolio/balances/errorStates'
import { GainText } from './AmountText'
import { PortfolioBalanceRow } from './PortfolioBalanceRow'
import { PortfolioBreakdownWarning } from './PortfolioBreakdownWarning'

/** How healthy the margin account is, and what its open positions have gained or lost. */
export const MarginBreakdown = ({ unrealizedPnL }: { unrealizedPnL?: number }) => {
  const { navigate } = useNavigation()
  const health = useMarginHealth(useSelector(marginLevelSelector))
  const hasError = useSelector(portfolioBalanceMarginHasErrorSelector)
  const { isLoadingInitially } = useTradeBalanceData('portfolio', useSelector(quoteSelector))
  return (
    <PortfolioBalanceRow
      title="Portfolio.breakdown.margin"
      total={
        hasError ? (
          <PortfolioBreakdownWarning.Margin />
        ) : (
          health && <Text tone={health.tone}>{health.text}</Text>
        )
      }
      isLoadingMainValue={isLoadingInitially && !hasError}
      variationLabel="Portfolio.breakdown.marginVariation"
      variationValue={!hasError && <GainText value={unrealizedPnL} />}
      isLoadingVariationValue={useSelector(isLoadingFistTimeOpenBundledPositionsSelector) && !hasError}
      onPress={() => navigate(Routes.PortfolioMargin)}
      testID={addTestID('marginVariation')}
    />
  )
}
