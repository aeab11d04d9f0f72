import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { mostToWithdraw } from '@veltra/funding/remainingLimits'
import { useFundingSDKFeatureFlagTyped } from '@veltra/funding/sdk/flags'
import { useMaxCryptoWithdrawalAmount } from '@veltra/funding/sdk/usePresetAmounts'
import { loadWithdrawalMethods, loadWithdrawalStatus } from '@veltra/funding/withdrawals/actions'
import {
  withdrawalLimitsForAssetSelector,
  withdrawalMethodsSelector,
} from '@veltra/funding/withdrawals/selectors'
import { assetSelector } from '@veltra/market-data/assets/selectors'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { freeSpotBalanceSelector } from '@veltra/portfolio/balances/selectors'
import { getWithdrawalBounds } from './amount/getWithdrawalBounds'

const NO_METHOD = { name: '', asset: '' }
const MONEY_DECIMALS = 2

const hasLimitFailedSelector = (state: RootState) => getLoading(state, loadWithdrawalStatus).hasFailed
const haveMethodsFailedSelector = (state: RootState) => getLoading(state, loadWithdrawalMethods).hasFailed
const areMethodsKnownSelector = (state: RootState) => {
  const { running, hasFailed, isDone } = getLoading(state, loadWithdrawalMethods)
  return isDone && !hasFailed && running === 0
}

/** What the user may withdraw of an asset by a method, read anew for each withdrawal. */
export const useWithdrawalBounds = (assetId: string, method?: WithdrawalMethod) => {
  const dispatch = useDispatch()
  const ofAsset = { assetName: assetId }
  const asset = useParameterizedSelector(assetSelector, ofAsset)
  const limits = useParameterizedSelector(withdrawalLimitsForAssetSelector, ofAsset)
  const balance = useParameterizedSelector(freeSpotBalanceSelector, ofAsset) ?? undefined
  const hasMethods = useParameterizedSelector(withdrawalMethodsSelector, ofAsset).length > 0
  const hasLimitFailed = useSelector(hasLimitFailedSelector)
  const haveMethodsFailed = useSelector(haveMethodsFailedSelector)
  const areMethodsKnown = useSelector(areMethodsKnownSelector)

  const areLimitsKnown = limits !== undefined
  const readAnew = useEffectEvent(() => {
    if (areLimitsKnown) dispatch(loadWithdrawalStatus(assetId, true))
  })
  // The limit is no more than there is, and money may arrive while the user waits for it here.
  useEffect(() => readAnew(), [assetId, balance])
  useEffect(() => {
    // Fees change, and the exchange holds to one that it has named for some minutes only.
    dispatch(loadWithdrawalMethods(assetId, true))
  }, [dispatch, assetId])
  // They are also forgotten while the user is in another app, for a code or an address.
  useEffect(() => {
    if (!areLimitsKnown) dispatch(loadWithdrawalStatus(assetId))
  }, [dispatch, assetId, areLimitsKnown])

  // Where the account has no limit, all that there is may leave.
  const limit = limits && (mostToWithdraw(limits) ?? balance)?.toString()
  const isFiat = asset?.virtual !== true
  const fundingDecimals = asset?.funding_decimals ?? MONEY_DECIMALS
  const isPinned = useFundingSDKFeatureFlagTyped('enableFeePinning') === true
  // The exchange names no fee for less than it lets go.
  const isEnough =
    method !== undefined && Number(limit) > 0 && Number(limit) >= Number(method.min_amount ?? 0)
  const quotedMaximum = useMaxCryptoWithdrawalAmount({
    limit,
    method: method ?? NO_METHOD,
    maxDecimals: fundingDecimals,
    isQuoted: isPinned && !isFiat && isEnough,
  })
  return {
    limit,
    balance,
    fundingDecimals,
    bounds:
      method && limit !== undefined
        ? getWithdrawalBounds({
            isFiat,
            method,
            // Without the open orders nobody can tell it here, but the limit is no more than there is.
            balance: balance ?? limit,
            limit,
            fundingDecimals,
            quotedMaximum,
          })
        : undefined,
    /** The exchange offers no way there at the moment. */
    isNotPossible: !method && areMethodsKnown,
    hasFailed: (!limits && hasLimitFailed) || (!hasMethods && haveMethodsFailed),
    load: () => {
      dispatch(loadWithdrawalStatus(assetId, true))
      dispatch(loadWithdrawalMethods(assetId))
    },
  }
}
