import { useSelector } from 'react-redux'
import { earnAllocatedBalanceSelector, portfolioBalanceEarnHasErrorSelector } from '@veltra/earn/selectors'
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
  const value = addUp({
    earn: {
      value: useSelector(earnAllocatedBalanceSelector) ?? undefined,
      hasFailed: useSelector(portfolioBalanceEarnHasErrorSelector),
    },
  })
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
