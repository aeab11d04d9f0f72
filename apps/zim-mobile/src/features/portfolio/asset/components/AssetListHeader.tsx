import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { isEarnAllocationsLoadingFirstTimeSelector } from '@veltra/earn/strategies'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import { isFiatAssetSelector } from '@veltra/market-data/assets/selectors'
import {
  shouldChartIncludeFuturesBalance,
  useSelectedAssetCategoriesAll,
} from '@veltra/portfolio/history/selectedCategories'
import { PortfolioPagesListHeaderWithCharts } from '../../components/chart/PortfolioPagesListHeaderWithCharts'
import { useAssetSum } from '../hooks/useAssetSum'
import { AssetFigures } from './AssetFigures'
import { PortfolioAssetAutoEarn } from './PortfolioAssetAutoEarn'
import { PortfolioAssetBreakdown } from './PortfolioAssetBreakdown'
import { PortfolioAssetStaking } from './PortfolioAssetStaking'

/** Credit for fees, which has neither a price nor a history. */
const FEE_CREDIT = 'FEE'

/** What positions gain or lose belongs to no asset. */
const POSITIONS = ['multi-futures-unrealized-pnl', 'single-futures-unrealized-pnl', 'sm-unrealized-pnl']

interface AssetListHeaderProps {
  assetId: string
  /** What open orders hold is not known so far. */
  areOrdersLoading: boolean
}

/** How much there is of an asset, how that came about, where it sits and what it earns. */
export const AssetListHeader = ({ assetId, areOrdersLoading }: AssetListHeaderProps) => {
  const isFiat = useParameterizedSelector(isFiatAssetSelector, { assetName: assetId })
  const { sum, inFutures, underWay } = useAssetSum(assetId)
  const areAllocationsLoading = useSelector(isEarnAllocationsLoadingFirstTimeSelector)
  const allCategories = useSelectedAssetCategoriesAll()
  const categories = useMemo(
    () => allCategories.filter(category => !POSITIONS.includes(category)),
    [allCategories],
  )
  const uncharted = shouldChartIncludeFuturesBalance(categories) ? 0 : (inFutures ?? 0)
  return (
    <>
      {assetId !== FEE_CREDIT && (
        <>
          <AssetFigures assetId={assetId} sum={sum} />
          <PortfolioPagesListHeaderWithCharts
            showOnlyBalancesChart
            canHaveChartDisclaimer
            asset={assetId}
            selectedAssetCategory={categories}
            isLoading={sum.isLoading}
            balance={sum.value}
            lastPointBalance={
              sum.lacks.length > 0 ? null : new NumberValue(sum.value).subtract(uncharted).toNumber()
            }
          />
        </>
      )}
      <PortfolioAssetBreakdown
        assetId={assetId}
        isFiat={isFiat}
        isLoading={areOrdersLoading || areAllocationsLoading}
        assetFuturesBalance={inFutures}
        underWay={underWay}
      />
      <PortfolioAssetAutoEarn assetId={assetId} />
      <PortfolioAssetStaking assetId={assetId} isLoading={areAllocationsLoading} />
    </>
  )
}
