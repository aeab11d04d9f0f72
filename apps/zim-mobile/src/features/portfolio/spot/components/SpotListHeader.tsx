import { useSelector } from 'react-redux'
import { autoEarnEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { AutoEarnBanner } from '@veltra/earn/AutoEarnBanner'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { addUp, type Figure } from '@veltra/framework/sum'
import {
  useSelectedAccountPnlSpot,
  useSelectedAssetCategoriesSpot,
} from '@veltra/portfolio/history/selectedCategories'
import { portfolioChartSelectedIntervalSelector } from '@veltra/portfolio/history/selectors'
import { PortfolioPagesListHeaderWithCharts } from '../../components/chart/PortfolioPagesListHeaderWithCharts'
import { getPnlSpan } from '../../components/header/pnlLabels'
import { PageValue, toChartProps } from '../../components/header/PageValue'
import { PortfolioNavBarLabel } from '../../components/header/PortfolioNavBarLabel'
import { PortfolioAutoEarn } from './PortfolioAutoEarn'
import { SpotCta } from './SpotCta'

const PNL_LABELS = {
  daily: 'Portfolio.spotDailyPnl',
  weekly: 'Portfolio.spotWeeklyPnl',
  monthly: 'Portfolio.spotMonthlyPnl',
}
const SPOT = { assetCategory: 'spot' }

/** What the spot wallet is worth, how that came about, and what can be done with it. */
export const SpotListHeader = ({ figure }: { figure: Figure }) => {
  const interval = useParameterizedSelector(portfolioChartSelectedIntervalSelector, SPOT)
  const value = addUp({ spot: figure })
  const hasAutoEarn = useSelector(autoEarnEnabledSelector)
  return (
    <>
      <PageValue
        label={
          <PortfolioNavBarLabel
            balanceLabelKey="Portfolio.spotBalance"
            pnlLabelKey={PNL_LABELS[getPnlSpan(interval)]}
          />
        }
        value={value}
        warning="Spot"
      />
      <PortfolioPagesListHeaderWithCharts
        {...toChartProps(value)}
        assetCategory="spot"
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
