import { useTranslation } from 'react-i18next'
import type { EarnStrategy } from '@veltra/api/operations/earnRecords'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Button, type ButtonProps } from '@veltra/design/button'
import { Container } from '@veltra/design/container'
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

/** Leads to earning with the asset, or first to buying enough of it. */
export const StakeButton = ({ assetId, strategy, hasMultipleTerms, tone }: StakeButtonProps) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const free = useParameterizedSelector(freeSpotBalanceSelector, { assetName: assetId })
  const minimum = getEarnMinAllocatableAmount(strategy, useAssetValueConvertPrice(assetId, 'USD'))

  const stake = () => {
    trackEvent('Stake Asset Pressed', { asset: assetId, from: 'asset portfolio' })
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
        text={t(isStrategyOnChain(strategy) ? 'Portfolio.stake' : 'Portfolio.allocate')}
        onPress={stake}
      />
    </Container.Bottom>
  )
}
