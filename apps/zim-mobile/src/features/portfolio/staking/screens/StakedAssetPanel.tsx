import { differenceInMinutes } from 'date-fns'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { getExchangeTime } from '@veltra/api/exchangeTime'
import type { EarnAllocation, EarnStrategy } from '@veltra/api/operations/earnRecords'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { BottomSheet, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { HorizontalInfoRow } from '@veltra/common-components/info-rows'
import { AssetIcon } from '@veltra/design/asset-icon'
import { Button } from '@veltra/design/button'
import { ButtonRow } from '@veltra/design/button-group'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { earnAllocationByStrategyId, getEarningAmount } from '@veltra/earn/selectors'
import { earnStrategyByIdSelector, isStrategyOnChain } from '@veltra/earn/strategies'
import { isStrategyBonded } from '@veltra/earn/terms'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { AssetNameGetter } from '@veltra/market-data/assets/identifiers'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { LeaveScreen } from '../components/LeaveScreen'
import { useAllocationInfo, useAllocationMoves } from '../hooks/useStakedAsset'

interface StakedAssetProps {
  strategy: EarnStrategy
  allocation?: EarnAllocation
}

const DAY_IN_MINUTES = 24 * 60

/** Who leaves shortly before a payout loses the reward, and is warned. */
const losesReward = (strategy: EarnStrategy, payout: EarnAllocation['payout']) =>
  isStrategyOnChain(strategy) &&
  !isStrategyBonded(strategy) &&
  !!payout &&
  differenceInMinutes(new Date(payout.period_end), getExchangeTime()) <= DAY_IN_MINUTES

const StakedAsset = ({ strategy, allocation }: StakedAssetProps) => {
  const { t } = useTranslation()
  const sheet = useBottomSheetRef()
  const { asset, id: strategyId } = strategy
  const assetName = useSelector(AssetNameGetter)(asset)
  const { getFormattedValueAndCommonName } = useGetFormattedValueAndCommonName({ assetId: asset })
  const info = useAllocationInfo(strategy, allocation)
  const { canAllocate, canDeallocate } = useAllocationMoves(strategy, allocation)
  const isOnChain = isStrategyOnChain(strategy)

  const allocate = () => {
    trackEvent('Stake Asset Pressed', { asset, from: 'asset portfolio' })
    sheet.current?.leadTo(Routes.Staking, { strategyId, type: 'staking' })
  }
  const deallocate = () => {
    trackEvent('Unstake Asset Pressed', { asset, strategyId })
    const route = losesReward(strategy, allocation?.payout) ? Routes.StakingNextReward : Routes.Staking
    sheet.current?.leadTo(route, { strategyId, type: 'unstaking' })
  }
  return (
    <BottomSheet ref={sheet}>
      <Layout align="center" gap={2} spacingBottom={7}>
        <AssetIcon asset={asset} size="xl" />
        <Text type="body1">{assetName}</Text>
        <Text type="heading3" textAlign="center">
          {getFormattedValueAndCommonName(allocation && getEarningAmount(allocation))}
        </Text>
      </Layout>
      <Layout gap={5}>
        {info.map(({ label, value, tone }) => (
          <HorizontalInfoRow key={label} left={label} right={value} rightType="body2" rightTone={tone} />
        ))}
      </Layout>
      {(canAllocate || canDeallocate) && (
        <ButtonRow spacingTop={9}>
          {canAllocate && (
            <Button
              emphasis="medium"
              text={t(isOnChain ? 'Portfolio.stakeMore' : 'Portfolio.allocateMore')}
              onPress={allocate}
            />
          )}
          {canDeallocate && (
            <Button
              emphasis="medium"
              text={t(isOnChain ? 'Portfolio.unstake' : 'Portfolio.deallocate')}
              onPress={deallocate}
            />
          )}
        </ButtonRow>
      )}
    </BottomSheet>
  )
}

/** What the user has in one strategy, and the ways to put in more or take it out. */
export const StakedAssetPanel = () => {
  const params = useParams<Routes.StakedAssetPanel>()
  const strategy = useParameterizedSelector(earnStrategyByIdSelector, params)
  const allocation = useParameterizedSelector(earnAllocationByStrategyId, params)
  return strategy ? <StakedAsset strategy={strategy} allocation={allocation} /> : <LeaveScreen />
}
