import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { EarnAllocation, EarnStrategy } from '@veltra/api/operations/earnRecords'
import { isStakingAvailableSelector } from '@veltra/earn/availability'
import { getEarningAmount } from '@veltra/earn/selectors'
import { getEarnMinAllocatableAmount } from '@veltra/earn/strategies'
import { isStrategyBonded } from '@veltra/earn/terms'
import { useStakingInfoList, type StakingInfo } from '@veltra/earn/useStakingInfoList'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { useAssetValueConvertPrice } from '@veltra/market-data/conversion'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import { AvailableSpotBalanceSelector } from '@veltra/portfolio/balances/selectors'
import { isAccreditedInvestorSelector } from '@veltra/user-account/identity'
import { getEstimatedNextReward } from '../getEstimatedNextReward'

const ROWS_BEFORE_REWARDS = 3

/** What the user can do with an allocation now. */
export const useAllocationMoves = (strategy: EarnStrategy, allocation?: EarnAllocation) => {
  const isAvailable = useSelector(isStakingAvailableSelector)
  const isAccredited = useSelector(isAccreditedInvestorSelector)
  const balance = useParameterizedSelector(AvailableSpotBalanceSelector, { assetName: strategy.asset })
  const minimum = getEarnMinAllocatableAmount(strategy, useAssetValueConvertPrice(strategy.asset, 'USD'))
  const isOpen = isAvailable && !isAccredited
  return {
    canAllocate: isOpen && strategy.can_allocate && !!balance && balance >= minimum,
    canDeallocate:
      isOpen && strategy.can_deallocate && !!allocation && Number(getEarningAmount(allocation)) > 0,
  }
}

/** The facts of an allocation. */
export const useAllocationInfo = (
  strategy: EarnStrategy,
  allocation?: EarnAllocation,
): readonly StakingInfo[] => {
  const { t } = useTranslation()
  const { asset, reward_asset } = strategy
  const { getFormattedValue } = useGetFormattedValueAndCommonName({ assetId: asset })
  const rows = useStakingInfoList(
    strategy,
    allocation?.amount_allocated.total.native,
    getEstimatedNextReward(allocation),
  ).map(({ label, ...row }) => ({ ...row, label: t(label) }))
  if (isStrategyBonded(strategy)) return rows
  const rewardAsset = reward_asset.type === 'base' ? asset : (reward_asset.value ?? asset)
  const rewards: StakingInfo = {
    label: t('Staking.totalRewards'),
    value: `${getFormattedValue(allocation?.total_rewarded.native)} ${getCommonAssetName(rewardAsset)}`,
  }
  return rows.toSpliced(ROWS_BEFORE_REWARDS, 0, rewards)
}
