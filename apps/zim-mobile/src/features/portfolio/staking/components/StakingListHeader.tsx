import { useSelector } from 'react-redux'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { addUp } from '@veltra/framework/sum'
import type { WithConversionFunctions } from '@veltra/portfolio/balances/conversion'
import { earnValueHasErrorSelector } from '@veltra/portfolio/balances/errorStates'
import { allocatedValueSelector } from '@veltra/portfolio/balances/totals'
import { useSelectedAssetCategoriesEarn } from '@veltra/portfolio/history/selectedCategories'
import { PortfolioPagesListHeaderWithCharts } from '../../components/chart/PortfolioPagesListHeaderWithCharts'
import { PageValue, toChartProps } from '../../components/header/PageValue'
import { PortfolioNavBarLabel } from '../../components/header/PortfolioNavBarLabel'
import { StakingCta } from './StakingCta'

const PNL_TYPES = ['staking']

interface StakingListHeaderProps extends WithConversionFunctions {
  /** The page invites to earn further down. */
  hasInvitation: boolean
}

/** What all is worth that was put to work, and how that came about. */
export const StakingListHeader = ({ hasInvitation, conversionFunctions }: StakingListHeaderProps) => {
  const hasFailed = useSelector(earnValueHasErrorSelector)
  // With what is on its way back, as in the past that the chart shows.
  const allocated = useParameterizedSelector(allocatedValueSelector, { conversionFunctions }) ?? undefined
  const value = addUp({ earn: { value: allocated, hasFailed } })
  return (
    <>
      <PageValue
        label={<PortfolioNavBarLabel balanceLabelKey="Portfolio.earnBalance" />}
        value={value}
        warning="Earn"
      />
      <PortfolioPagesListHeaderWithCharts
        {...toChartProps(value)}
        assetCategory="staking"
        selectedAssetCategory={useSelectedAssetCategoriesEarn()}
        selectedAccountPnlTypes={PNL_TYPES}
        showOnlyBalancesChart
      />
      {!hasInvitation && <StakingCta />}
    </>
  )
}
