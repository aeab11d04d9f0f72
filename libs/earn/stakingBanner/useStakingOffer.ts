import { useState } from 'react'
import { useSelector, useStore } from 'react-redux'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { useAssetValueConvertPrice } from '@veltra/market-data/conversion'
import { isAccreditedInvestorSelector } from '@veltra/user-account/identity'
import { formatAPR, getStrategiesCombinedAPR } from '../apr'
import { useIsWorthAllocating } from '../autoEarnQueries'
import { isStakingAvailableSelector } from '../availability'
import { earnAllocationsItemsSelector } from '../selectors'
import { getStakingFlowInitialRouteName, getStakingParams } from '../stakingFlow'
import {
  allocatableEarnStrategiesForAssetSelector,
  getEarnMinAllocatableAmount,
  isStrategyOnChain,
} from '../strategies'
import type { StakingBannerKind } from './StakingBannerContext'

export interface BoughtAsset {
  /** By its exchange code. */
  orderBase: string
  volumeExecuted: number
}

const mayStakeSelector = (state: RootState) =>
  isStakingAvailableSelector(state) && !isAccreditedInvestorSelector(state)

/** How an asset that was bought can earn, and where the flow begins for it. */
export const useStakingOffer = ({ orderBase, volumeExecuted }: BoughtAsset) => {
  const { getState } = useStore<RootState>()
  const strategies = useParameterizedSelector(allocatableEarnStrategiesForAssetSelector, {
    assetName: orderBase,
  })
  const price = useAssetValueConvertPrice(orderBase, 'USD')
  const mayStake = useSelector(mayStakeSelector)
  const isWorthIt = useIsWorthAllocating()(orderBase)
  // Nothing moves under the finger of who reads the offer.
  const [isEarning] = useState(() =>
    earnAllocationsItemsSelector(getState())?.some(({ native_asset }) => native_asset === orderBase),
  )
  const isEnough = strategies.some(
    strategy => volumeExecuted > 0 && getEarnMinAllocatableAmount(strategy, price) <= volumeExecuted,
  )
  const kind: StakingBannerKind = isEarning ? 'small' : 'big'
  const [first] = strategies

  return {
    /** Absent when there is nothing to offer. */
    kind: mayStake && isEnough && isWorthIt ? kind : undefined,
    isOnChain: !!first && isStrategyOnChain(first),
    /** A year. */
    percentage: formatAPR(getStrategiesCombinedAPR(strategies)),
    getStart: () => {
      const start = getStakingParams(getState(), orderBase)
      return {
        screen: getStakingFlowInitialRouteName(getState(), start),
        params: { ...start, amount: new NumberValue(volumeExecuted).toString() },
      }
    },
  }
}
