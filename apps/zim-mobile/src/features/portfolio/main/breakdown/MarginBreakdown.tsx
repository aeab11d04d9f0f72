import { useSelector } from 'react-redux'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { addTestID } from '@veltra/common-components/legacy/addTestID'
import { useTradeBalanceData } from '@veltra/common-components/polling/useTradeBalanceData'
import { Text } from '@veltra/design/text'
import { getFigureStatus, type Figure } from '@veltra/framework/sum'
import { useMarginHealth } from '@veltra/margin/account/health'
import { isMarginAccountKnownSelector, marginLevelSelector } from '@veltra/margin/account/marginFigures'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { marginAccountHasErrorSelector } from '@veltra/portfolio/balances/errorStates'
import { GainText } from './AmountText'
import { PortfolioBalanceRow } from './PortfolioBalanceRow'
import { PortfolioBreakdownWarning } from './PortfolioBreakdownWarning'

/** How healthy the margin account is, and what its open positions have gained or lost. */
export const MarginBreakdown = ({ gain }: { gain: Figure }) => {
  const { navigate } = useNavigation()
  const health = useMarginHealth(useSelector(marginLevelSelector))
  const isKnown = useSelector(isMarginAccountKnownSelector)
  const hasFailed = useSelector(marginAccountHasErrorSelector)
  useTradeBalanceData('portfolio', useSelector(quoteSelector))
  const state = health && <Text tone={health.tone}>{health.text}</Text>
  return (
    <PortfolioBalanceRow
      title="Portfolio.breakdown.margin"
      total={hasFailed ? <PortfolioBreakdownWarning.Margin>{state}</PortfolioBreakdownWarning.Margin> : state}
      isLoadingMainValue={!isKnown && !hasFailed}
      variationLabel="Portfolio.breakdown.marginVariation"
      variationValue={<GainText value={gain.value} />}
      isLoadingVariationValue={getFigureStatus(gain) === 'loading'}
      onPress={() => navigate(Routes.PortfolioMargin)}
      testID={addTestID('marginVariation')}
    />
  )
}
