import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import type { EarnStrategy } from '@veltra/api/operations/earnRecords'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Button, type ButtonProps } from '@veltra/design/button'
import { Container } from '@veltra/design/container'
import { isStakingKnownUnavailableSelector } from '@veltra/earn/availability'
import { getEarnMinAllocatableAmount, isStrategyOnChain } from '@veltra/earn/strategies'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { useAssetValueConvertPrice } from '@veltra/market-data/conversion'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { freeSpotBalanceSelector } from '@veltra/portfolio/balances/selectors'

interface StakeButtonProps extends Pick<ButtonProps, 'tone'> {
  assetId: string
  strategy: EarnStrategy
  hasMultipleTerms: boolean
}

/** Leads to earning with the asset, or first to what it takes: the verification, or enough of the asset. */
export const StakeButton = ({ assetId, strategy, hasMultipleTerms, tone }: StakeButtonProps) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const isOnChain = isStrategyOnChain(strategy)
  const mustVerify = useSelector(isStakingKnownUnavailableSelector)
  const free = useParameterizedSelector(freeSpotBalanceSelector, { assetName: assetId })
  const minimum = getEarnMinAllocatableAmount(strategy, useAssetValueConvertPrice(assetId, 'USD'))

  const stake = () => {
    trackEvent('Stake Asset Pressed', { asset: assetId, from: 'asset portfolio' })
    if (mustVerify) return navigate(Routes.StakingAdditionalVerificationPanel, { isOffChain: !isOnChain })
    // While nobody knows what is free, the next screen waits for it.
    if (free === 0 || (free !== null && free < minimum)) {
      return navigate(Routes.NotOwnedAssetPanel, { assetId })
    }
    navigate(Routes.Staking, {
      type: 'staking',
      assetId,
      hasMultipleTerms,
      strategyId: hasMultipleTerms ? null : strategy.id,
    })
  }
  return (
    <Container.Bottom paddingSize="md" spacingHorizontal={3}>
      <Button
        emphasis="medium"
        size="lg"
        tone={tone}
        text={t(isOnChain ? 'Portfolio.stake' : 'Portfolio.allocate')}
        onPress={stake}
      />
    </Container.Bottom>
  )
}
