import { StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'
import { autoEarnEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { Foundation } from '@veltra/design/Foundation'
import { AutoEarnBanner } from '@veltra/earn/AutoEarnBanner'
import { portfolioBalanceHasAnyErrorSelector } from '@veltra/portfolio/balances/errorStates'
import {
  useSelectedAccountPnlAll,
  useSelectedAssetCategoriesAll,
} from '@veltra/portfolio/history/selectedCategories'
import { PortfolioPagesListHeaderWithCharts } from '../../components/chart/PortfolioPagesListHeaderWithCharts'
import { PortfolioPercentChange } from '../../components/header/PortfolioPercentChange'
import { PortfolioBreakdown } from '../breakdown/PortfolioBreakdown'
import type { useFigures } from '../hooks/useFigures'
import { PortfolioCta } from './PortfolioCta'

/** All that stands above the sections of the main page. */
export const PortfolioListHeader = ({ figures }: { figures: ReturnType<typeof useFigures> }) => {
  const { isContentLoading, totalBalance } = figures
  const hasError = useSelector(portfolioBalanceHasAnyErrorSelector)
  const isAutoEarnEnabled = useSelector(autoEarnEnabledSelector)
  return (
    <>
      <PortfolioPercentChange
        key={String(isContentLoading)}
        isLoading={isContentLoading}
        hasError={hasError}
        style={styles.change}
      />
      <PortfolioPagesListHeaderWithCharts
        isLoading={isContentLoading}
        canHaveChartDisclaimer
        balance={totalBalance}
        assetCategory="all"
        selectedAssetCategory={useSelectedAssetCategoriesAll()}
        selectedAccountPnlTypes={useSelectedAccountPnlAll()}
        lastPointBalance={figures.lastPointBalance}
      />
      <PortfolioCta spacingBottom={7} />
      {isAutoEarnEnabled && <AutoEarnBanner isDismissible spacingBottom={3} />}
      <PortfolioBreakdown
        conversionFunctions={figures.conversionFunctions}
        totalPnlValue={figures.totalPnlValue}
        totalParachainBalance={figures.totalParachainBalance ?? 0}
        futuresBalance={figures.futuresBalance}
        futuresPnl={figures.futuresPnl}
        isFuturesBalancesLoading={figures.isFuturesLoading}
      />
    </>
  )
}

const { spacing } = Foundation

const styles = StyleSheet.create({
  // Close to the total, which stands in the bar above.
  change: { marginTop: spacing[1] - spacing[4], marginLeft: spacing[5] },
})
