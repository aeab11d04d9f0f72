import { useSelector } from 'react-redux'
import { Layout } from '@veltra/design/layout'
import { earnAllocatedBalanceSelector, portfolioBalanceEarnHasErrorSelector } from '@veltra/earn/selectors'
import { useSelectedAssetCategoriesEarn } from '@veltra/portfolio/history/selectedCategories'
import { PortfolioValueWarning } from '@veltra/portfolio/PortfolioValueWarning'
import { PortfolioPagesListHeaderWithCharts } from '../../components/chart/PortfolioPagesListHeaderWithCharts'
import { PortfolioBalanceChange } from '../../components/header/PortfolioBalanceChange'
import { PortfolioNavBarLabel } from '../../components/header/PortfolioNavBarLabel'
import { PortfolioPercentChange } from '../../components/header/PortfolioPercentChange'
import { StakingCta } from './StakingCta'

const PNL_TYPES = ['staking']

interface StakingListHeaderProps {
  isLoading: boolean
  /** The page invites to earn further down. */
  hasInvitation: boolean
}

/** What earns is worth, and how that came about. */
export const StakingListHeader = ({ isLoading, hasInvitation }: StakingListHeaderProps) => {
  const balance = useSelector(earnAllocatedBalanceSelector)
  const hasError = useSelector(portfolioBalanceEarnHasErrorSelector)
  return (
    <>
      <Layout spacingStart={5}>
        <PortfolioNavBarLabel balanceLabelKey="Portfolio.earnBalance" />
        <PortfolioBalanceChange
          noScrollFontSize
          balance={balance}
          isLoading={isLoading}
          portfolioValueWarningElement={hasError && <PortfolioValueWarning.Earn />}
        />
        <PortfolioPercentChange isLoading={isLoading} hasError={hasError} />
      </Layout>
      <PortfolioPagesListHeaderWithCharts
        assetCategory="staking"
        selectedAssetCategory={useSelectedAssetCategoriesEarn()}
        selectedAccountPnlTypes={PNL_TYPES}
        showOnlyBalancesChart
        balance={balance}
        lastPointBalance={balance}
        isLoading={isLoading}
      />
      {!hasInvitation && <StakingCta />}
    </>
  )
}
