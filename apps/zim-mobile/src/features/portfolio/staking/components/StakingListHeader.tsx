import { useSelector } from 'react-redux'
import {
  earnAllocatedBalanceSelector,
  earnEarningBalanceSelector,
  portfolioBalanceEarnHasErrorSelector,
} from '@veltra/earn/selectors'
import { addUp } from '@veltra/framework/sum'
import { useSelectedAssetCategoriesEarn } from '@veltra/portfolio/history/selectedCategories'
import { PortfolioPagesListHeaderWithCharts } from '../../components/chart/PortfolioPagesListHeaderWithCharts'
import { PageValue, toChartProps } from '../../components/header/PageValue'
import { PortfolioNavBarLabel } from '../../components/header/PortfolioNavBarLabel'
import { StakingCta } from './StakingCta'

const PNL_TYPES = ['staking']

interface StakingListHeaderProps {
  /** The page invites to earn further down. */
  hasInvitation: boolean
}

/** What earns is worth, and how that came about. */
export const StakingListHeader = ({ hasInvitation }: StakingListHeaderProps) => {
  const hasFailed = useSelector(portfolioBalanceEarnHasErrorSelector)
  const earning = useSelector(earnEarningBalanceSelector) ?? undefined
  // What is on its way back still counts as earned with in the past that the chart shows.
  const allocated = useSelector(earnAllocatedBalanceSelector) ?? undefined
  return (
    <>
      <PageValue
        label={<PortfolioNavBarLabel balanceLabelKey="Portfolio.earnBalance" />}
        value={addUp({ earn: { value: earning, hasFailed } })}
        warning="Earn"
      />
      <PortfolioPagesListHeaderWithCharts
        {...toChartProps(addUp({ earn: { value: allocated, hasFailed } }))}
        assetCategory="staking"
        selectedAssetCategory={useSelectedAssetCategoriesEarn()}
        selectedAccountPnlTypes={PNL_TYPES}
        showOnlyBalancesChart
      />
      {!hasInvitation && <StakingCta />}
    </>
  )
}
