import { StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'
import { autoEarnEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { Foundation } from '@veltra/design/Foundation'
import { AutoEarnBanner } from '@veltra/earn/AutoEarnBanner'
import {
  useSelectedAccountPnlAll,
  useSelectedAssetCategoriesAll,
} from '@veltra/portfolio/history/selectedCategories'
import { useShownTotal } from '@veltra/portfolio/hooks/useShownTotal'
import { PortfolioValueWarning } from '@veltra/portfolio/PortfolioValueWarning'
import { PortfolioPagesListHeaderWithCharts } from '../../components/chart/PortfolioPagesListHeaderWithCharts'
import { PortfolioPercentChange } from '../../components/header/PortfolioPercentChange'
import { PortfolioBreakdown } from '../breakdown/PortfolioBreakdown'
import type { useFigures } from '../hooks/useFigures'
import { PortfolioCta } from './PortfolioCta'

/** All that stands above the sections of the main page. */
export const PortfolioListHeader = ({ figures }: { figures: ReturnType<typeof useFigures> }) => {
  const { totals, chartedBalance, conversionFunctions } = figures
  const { totalBalance } = totals
  const { isLoading } = totalBalance
  const { hasError } = useShownTotal(totalBalance)
  const isAutoEarnEnabled = useSelector(autoEarnEnabledSelector)
  return (
    <>
      <PortfolioPercentChange
        key={String(isLoading)}
        isLoading={isLoading}
        hasError={hasError || chartedBalance === undefined}
        style={styles.change}
      />
      <PortfolioValueWarning.PortfolioAll value={totalBalance} spacingHorizontal={5} spacingTop={3} />
      <PortfolioPagesListHeaderWithCharts
        isLoading={isLoading}
        canHaveChartDisclaimer
        balance={totalBalance.value}
        assetCategory="all"
        selectedAssetCategory={useSelectedAssetCategoriesAll()}
        selectedAccountPnlTypes={useSelectedAccountPnlAll()}
        lastPointBalance={chartedBalance ?? null}
      />
      <PortfolioCta spacingBottom={7} />
      {isAutoEarnEnabled && <AutoEarnBanner isDismissible spacingBottom={3} />}
      <PortfolioBreakdown totals={totals} conversionFunctions={conversionFunctions} />
    </>
  )
}

const { spacing } = Foundation

const styles = StyleSheet.create({
  // Close to the total, which stands in the bar above.
  change: { marginTop: spacing[1] - spacing[4], marginLeft: spacing[5] },
})
