import { useEffect } from 'react'
import { useDispatch, useSelector, useStore } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { earnListStrategies } from '@veltra/earn/actions'
import { isStakingAvailableSelector } from '@veltra/earn/availability'
import {
  allocatableEarnStrategiesForAssetSelector,
  earnErrorForActionType,
  earnStrategiesSelector,
  isEarnListStrategiesLoadingSelector,
  isStrategyOnChain,
} from '@veltra/earn/strategies'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import type { RootState } from '@veltra/framework/state'
import { loadAssetDepositMethods } from '@veltra/funding/deposits/actions'
import { selectedCryptoMethodSelector } from '@veltra/funding/deposits/selectors'
import { FundingMode } from '@veltra/funding/fundingMode'
import { useIsAssetHasFundingMethods } from '@veltra/funding/sdk/methodQueries'
import { useFundingAvailable } from '@veltra/funding/useFundingAvailable'
import { loadWithdrawalMethods } from '@veltra/funding/withdrawals/actions'
import { isFiatAssetSelector } from '@veltra/market-data/assets/selectors'
import { useAssetValueConvertPrice } from '@veltra/market-data/conversion/hooks'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { BalanceSelector } from '@veltra/portfolio/balances/selectors'
import { isStakeAssetAvailableSelector } from '@veltra/portfolio/balances/stakeableAssets'

/** Loads what can be earned with, unless that is there or on its way. */
const useEarnStrategies = () => {
  const store = useStore<RootState>()
  const isStakingAvailable = useSelector(isStakingAvailableSelector)
  useEffect(() => {
    const state = store.getState()
    if (!isStakingAvailable || isEarnListStrategiesLoadingSelector(state)) return
    const hasFailed = earnErrorForActionType(state, earnListStrategies.type)
    if (hasFailed || !earnStrategiesSelector(state)?.length) store.dispatch(earnListStrategies())
  }, [store, isStakingAvailable])
}

const useFundingMethods = (assetName: string, isAvailable: boolean) => {
  const dispatch = useDispatch()
  const hasMethod = !!useParameterizedSelector(selectedCryptoMethodSelector, { assetName })
  const load = useEffectEvent(() => {
    if (!isAvailable) return
    if (!hasMethod) dispatch(loadAssetDepositMethods(assetName, true))
    dispatch(loadWithdrawalMethods(assetName))
  })
  useEffect(() => load(), [])
}

/** Nothing for an asset of which no term takes more. */
const useStakingData = (assetName: string) => {
  const [first, ...others] = useParameterizedSelector(allocatableEarnStrategiesForAssetSelector, {
    assetName,
  })
  if (!first) return undefined
  const hasMultipleTerms = others.length > 0
  return {
    assetId: assetName,
    /** Absent where the user chooses between several terms. */
    strategyId: hasMultipleTerms ? undefined : first.id,
    onChain: isStrategyOnChain(first),
    hasMultipleTerms,
  }
}

/** Where the methods didn't load, funding itself says so and tries again. */
const useIsOffered = (asset: string, mode: FundingMode) => {
  const { data, isError } = useIsAssetHasFundingMethods({ asset, mode })
  return data ?? isError
}

/** What the user can do with an asset besides trading it. */
export const useActionSheetData = (assetName: string) => {
  const asset = getCommonAssetName(assetName)
  const isAssetFiat = useParameterizedSelector(isFiatAssetSelector, { assetName })
  const fundingAvailable = useFundingAvailable(isAssetFiat ? 'fiat' : 'crypto')
  const canDeposit = useIsOffered(asset, FundingMode.Deposit)
  const canWithdraw = useIsOffered(asset, FundingMode.Withdraw)
  const balance = useParameterizedSelector(BalanceSelector, { assetName })
  const price = useAssetValueConvertPrice(assetName, 'USD') ?? 1
  const canStake = useParameterizedSelector(isStakeAssetAvailableSelector, { assetName, price })
  useEarnStrategies()
  useFundingMethods(assetName, fundingAvailable)

  return {
    isAssetFiat,
    fundingAvailable,
    depositDisabled: !canDeposit,
    withdrawalDisabled: !canWithdraw || !balance,
    stakingData: useStakingData(assetName),
    stakingDisabled: !canStake,
  }
}
