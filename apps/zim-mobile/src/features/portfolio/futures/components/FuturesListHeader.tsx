import { useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking'
import { useConstCallback } from '@veltra/design/hooks'
import { Layout } from '@veltra/design/layout'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { FundingStakingButtons } from '@veltra/funding/FundingStakingButtons'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import type { WithConversionFunctions } from '@veltra/portfolio/balances/conversion'
import { portfolioBalanceFuturesHasErrorSelector } from '@veltra/portfolio/balances/errorStates'
import {
  useSelectedAccountPnlFutures,
  useSelectedAssetCategoriesFutures,
} from '@veltra/portfolio/history/selectedCategories'
import { portfolioChartSelectedIntervalSelector } from '@veltra/portfolio/history/selectors'
import { PortfolioValueWarning } from '@veltra/portfolio/PortfolioValueWarning'
import { PortfolioPagesListHeaderWithCharts } from '../../components/chart/PortfolioPagesListHeaderWithCharts'
import { getPnlSpan } from '../../components/header/pnlLabels'
import { PortfolioBalanceChange } from '../../components/header/PortfolioBalanceChange'
import { PortfolioNavBarLabel } from '../../components/header/PortfolioNavBarLabel'
import { PortfolioPercentChange } from '../../components/header/PortfolioPercentChange'
import { FuturesBreakdown } from './FuturesBreakdown'

const FUTURES = { assetCategory: 'futures' }

interface FuturesListHeaderProps extends WithConversionFunctions {
  /** Null where there is none. */
  total: number | null
  isLoading: boolean
}

/** What the futures account is worth, how that came about, and how it stands. */
export const FuturesListHeader = ({ total, isLoading, conversionFunctions }: FuturesListHeaderProps) => {
  const { navigate } = useNavigation()
  const interval = useParameterizedSelector(portfolioChartSelectedIntervalSelector, FUTURES)
  const hasError = useSelector(portfolioBalanceFuturesHasErrorSelector)
  const transfer = useConstCallback(() => {
    trackEvent('Portfolio Transfer pressed')
    navigate(Routes.Transfer, { screen: Routes.TransferSelectAsset })
  })
  return (
    <>
      <Layout spacingStart={5}>
        <PortfolioNavBarLabel
          balanceLabelKey="Portfolio.futures.total"
          pnlLabelKey={`Portfolio.futures.${getPnlSpan(interval)}Pnl`}
        />
        <PortfolioBalanceChange
          noScrollFontSize
          balance={total}
          isLoading={isLoading}
          portfolioValueWarningElement={hasError && <PortfolioValueWarning.Futures />}
        />
        <PortfolioPercentChange isLoading={isLoading} hasError={hasError} />
      </Layout>
      <PortfolioPagesListHeaderWithCharts
        assetCategory="futures"
        balance={total}
        lastPointBalance={total}
        isLoading={isLoading}
        selectedAccountPnlTypes={useSelectedAccountPnlFutures()}
        selectedAssetCategory={useSelectedAssetCategoriesFutures()}
      />
      <FundingStakingButtons onTransferPress={transfer} spacingTop={7} />
      <FuturesBreakdown conversionFunctions={conversionFunctions} />
    </>
  )
}
