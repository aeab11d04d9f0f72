import { useSelector } from 'react-redux'
import { autoEarnEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { Layout } from '@veltra/design/layout'
import { AutoEarnBanner } from '@veltra/earn/AutoEarnBanner'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { portfolioBalanceSpotHasErrorSelector } from '@veltra/portfolio/balances/errorStates'
import {
  useSelectedAccountPnlSpot,
  useSelectedAssetCategoriesSpot,
} from '@veltra/portfolio/history/selectedCategories'
import { portfolioChartSelectedIntervalSelector } from '@veltra/portfolio/history/selectors'
import { PortfolioValueWarning } from '@veltra/portfolio/PortfolioValueWarning'
import { PortfolioPagesListHeaderWithCharts } from '../../components/chart/PortfolioPagesListHeaderWithCharts'
import { getPnlSpan } from '../../components/header/pnlLabels'
import { PortfolioBalanceChange } from '../../components/header/PortfolioBalanceChange'
import { PortfolioNavBarLabel } from '../../components/header/PortfolioNavBarLabel'
import { PortfolioPercentChange } from '../../components/header/PortfolioPercentChange'
import { PortfolioAutoEarn } from './PortfolioAutoEarn'
import { SpotCta } from './SpotCta'

const PNL_LABELS = {
  daily: 'Portfolio.spotDailyPnl',
  weekly: 'Portfolio.spotWeeklyPnl',
  monthly: 'Portfolio.spotMonthlyPnl',
}
const SPOT = { assetCategory: 'spot' }

/** What the spot wallet is worth, how that came about, and what can be done with it. */
export const SpotListHeader = ({ value, isLoading }: { value: number; isLoading: boolean }) => {
  const interval = useParameterizedSelector(portfolioChartSelectedIntervalSelector, SPOT)
  const hasError = useSelector(portfolioBalanceSpotHasErrorSelector)
  const hasAutoEarn = useSelector(autoEarnEnabledSelector)
  return (
    <>
      <Layout spacingStart={5}>
        <PortfolioNavBarLabel
          balanceLabelKey="Portfolio.spotBalance"
          pnlLabelKey={PNL_LABELS[getPnlSpan(interval)]}
        />
        <PortfolioBalanceChange
          noScrollFontSize
          balance={value}
          isLoading={isLoading}
          portfolioValueWarningElement={hasError && <PortfolioValueWarning.Spot />}
        />
        <PortfolioPercentChange isLoading={isLoading} hasError={hasError} />
      </Layout>
      <PortfolioPagesListHeaderWithCharts
        assetCategory="spot"
        balance={value}
        lastPointBalance={value}
        isLoading={isLoading}
        selectedAccountPnlTypes={useSelectedAccountPnlSpot()}
        selectedAssetCategory={useSelectedAssetCategoriesSpot()}
      />
      <SpotCta />
      {hasAutoEarn && (
        <>
          <AutoEarnBanner isDismissible={false} />
          <PortfolioAutoEarn />
        </>
      )}
    </>
  )
}
