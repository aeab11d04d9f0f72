import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { useIsWorthAllocating } from '@veltra/earn/autoEarnQueries'
import { isStakingButtonsAvailableSelector } from '@veltra/earn/availability'
import { allocatableAssetsToBuySelector } from '@veltra/earn/strategies'
import type { ConversionFunctions } from '@veltra/portfolio/balances/conversion'
import type { PortfolioSection } from '../../sections'
import { AvailableToStakeTile } from '../components/AvailableToStakeTile'
import { EarnInvitation } from '../components/EarnInvitation'
import { LearnMoreButton } from '../components/LearnMoreButton'
import { StakeableAssetTile } from '../components/StakeableAssetTile'
import { TileList } from '../components/TileList'
import { useAvailableToStake } from './useAvailableToStake'

/** The whole section is drawn as one row. */
const ONE_ROW = [null]

/** What the user could put to work at once. */
export const useGetAvailableToStakeSection = (
  conversionFunctions: ConversionFunctions,
): PortfolioSection | undefined => {
  const { t } = useTranslation()
  const isWorthAllocating = useIsWorthAllocating()
  const assets = useAvailableToStake(conversionFunctions).filter(({ assetId }) => isWorthAllocating(assetId))
  const mayStake = useSelector(isStakingButtonsAvailableSelector)
  if (!mayStake || assets.length === 0) return undefined
  return {
    title: t('Portfolio.availableToEarn'),
    data: ONE_ROW,
    keyExtractor: () => 'availableToStake-section',
    renderItem: () => (
      <TileList>
        {assets.map(item => (
          <AvailableToStakeTile key={item.assetId} item={item} />
        ))}
      </TileList>
    ),
    rightActionButton: <LearnMoreButton />,
    isBare: true,
  }
}

/** What the user could buy in order to earn with it. */
export const useGetBuyStakeableAssetsSection = (): PortfolioSection | undefined => {
  const { t } = useTranslation()
  const assets = useSelector(allocatableAssetsToBuySelector)
  const mayStake = useSelector(isStakingButtonsAvailableSelector)
  if (assets.length === 0) return undefined
  return {
    title: t('Portfolio.earnAssets'),
    data: ONE_ROW,
    keyExtractor: () => 'buy-stakeable-assets-section',
    renderItem: () => (
      <TileList>
        {assets.map(item => (
          <StakeableAssetTile key={`stakeable-asset-${item.stakingAssetId}`} item={item} />
        ))}
      </TileList>
    ),
    rightActionButton: mayStake && <LearnMoreButton />,
    isBare: true,
  }
}

/** For who earns nothing and has nothing to earn with. */
export const useGetEmptyInfoSection = (): PortfolioSection => {
  const { t } = useTranslation()
  return {
    title: t('Portfolio.noAssetsEligibleToStake'),
    data: ONE_ROW,
    keyExtractor: () => 'empty-info-section',
    renderItem: () => <EarnInvitation />,
    isBare: true,
  }
}
