import { useSelector } from 'react-redux'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { trackEvent } from '@veltra/app-shared/tracking'
import { useConstCallback } from '@veltra/design/hooks'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { addUp, type Figure } from '@veltra/framework/sum'
import { FundingStakingButtons } from '@veltra/funding/FundingStakingButtons'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import type { WithConversionFunctions } from '@veltra/portfolio/balances/conversion'
import {
  useSelectedAccountPnlFutures,
  useSelectedAssetCategoriesFutures,
} from '@veltra/portfolio/history/selectedCategories'
import { portfolioChartSelectedIntervalSelector } from '@veltra/portfolio/history/selectors'
import { PortfolioPagesListHeaderWithCharts } from '../../components/chart/PortfolioPagesListHeaderWithCharts'
import { getPnlSpan } from '../../components/header/pnlLabels'
import { PageValue, toChartProps } from '../../components/header/PageValue'
import { PortfolioNavBarLabel } from '../../components/header/PortfolioNavBarLabel'
import { FuturesBreakdown } from './FuturesBreakdown'

const FUTURES = { assetCategory: 'futures' }

interface FuturesListHeaderProps extends WithConversionFunctions {
  figure: Figure
}

/** What the futures account is worth, how that came about, and how it stands. */
export const FuturesListHeader = ({ figure, conversionFunctions }: FuturesListHeaderProps) => {
  const { navigate } = useNavigation()
  const interval = useParameterizedSelector(portfolioChartSelectedIntervalSelector, FUTURES)
  const value = addUp({ futures: figure })
  const transfer = useConstCallback(() => {
    trackEvent('Portfolio Transfer pressed')
    navigate(Routes.Transfer, { screen: Routes.TransferSelectAsset })
  })
  return (
    <>
      <PageValue
        label={
          <PortfolioNavBarLabel
            balanceLabelKey="Portfolio.futures.total"
            pnlLabelKey={`Portfolio.futures.${getPnlSpan(interval)}Pnl`}
          />
        }
        value={value}
        warning="Futures"
      />
      <PortfolioPagesListHeaderWithCharts
        {...toChartProps(value)}
        assetCategory="futures"
        selectedAccountPnlTypes={useSelectedAccountPnlFutures()}
        selectedAssetCategory={useSelectedAssetCategoriesFutures()}
      />
      <FundingStakingButtons onTransferPress={transfer} spacingTop={7} />
      <FuturesBreakdown
        // Figures in the last currency would be taken for amounts in the new one.
        key={useSelector(quoteSelector)}
        hasFailed={figure.hasFailed}
        conversionFunctions={conversionFunctions}
      />
    </>
  )
}
