import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { useIsWorthAllocating } from '@veltra/earn/autoEarnQueries'
import { earnEarningBalancesSelector } from '@veltra/earn/selectors'
import {
  allocatableEarnStrategiesForAssetSelector,
  hasMultipleStakingTermsSelector,
  isStrategyOnChain,
} from '@veltra/earn/strategies'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { PortfolioSectionHeader } from '../../components/PortfolioSectionHeader'
import { PortfolioAssetStakingBreakdown } from './PortfolioAssetStakingBreakdown'
import { PortfolioAssetStakingEmpty } from './PortfolioAssetStakingEmpty'

interface PortfolioAssetStakingProps {
  assetId: string
  /** What is allocated is on its way for the first time. */
  isLoading: boolean
}

/** How the asset earns, or could earn; nothing for one that can't, or earns as much by itself. */
export const PortfolioAssetStaking = ({ assetId, isLoading }: PortfolioAssetStakingProps) => {
  const { t } = useTranslation()
  // Staked ether is allocated as ether.
  const shownAsset = assetId === 'ETH2' ? 'ETH' : assetId
  const isOffered =
    useParameterizedSelector(allocatableEarnStrategiesForAssetSelector, { assetName: assetId }).length > 0
  const [strategy] = useParameterizedSelector(allocatableEarnStrategiesForAssetSelector, {
    assetName: shownAsset,
  })
  const earning = useSelector(earnEarningBalancesSelector)
  const hasMultipleTerms = useParameterizedSelector(hasMultipleStakingTermsSelector, { assetName: assetId })
  const isWorthAllocating = useIsWorthAllocating()
  const hasNone = !!earning && !earning[assetId]
  if (!isOffered || !strategy || (hasNone && !isWorthAllocating(shownAsset))) return null

  const props = { assetId: shownAsset, strategy, hasMultipleTerms }
  return (
    <>
      <PortfolioSectionHeader
        title={t(isStrategyOnChain(strategy) ? 'Portfolio.staked' : 'Portfolio.offChain')}
      />
      {hasNone ? (
        <PortfolioAssetStakingEmpty {...props} />
      ) : (
        <PortfolioAssetStakingBreakdown {...props} isLoading={isLoading} isMissing={!earning && !isLoading} />
      )}
    </>
  )
}
