import { useEffect } from 'react'
import { useDispatch, useSelector, useStore } from 'react-redux'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { getLoading, loadingActionSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { loadAssetDepositMethods } from '@veltra/funding/deposits/actions'
import { initializePayPalAccount, PAYPAL_METHOD } from '@veltra/funding/payPal/actions'
import {
  payPalClientSelector,
  payPalDepositAddressSelector,
  payPalFeeSelector,
} from '@veltra/funding/payPal/selectors'
import { payPalLimitSelector } from '@veltra/funding/unavailableDepositMethods'

/**
 * What a deposit of this currency by PayPal costs and may come to, and what is needed to talk to PayPal. The store may hold
 * those of another currency; then they are asked for.
 */
export const usePayPalOffer = (assetId: string) => {
  const dispatch = useDispatch()
  const store = useStore<RootState>()
  const known = useSelector(payPalDepositAddressSelector)
  const method = known?.asset === assetId ? known : undefined
  const limit = useSelector(payPalLimitSelector)
  const fee = useSelector(payPalFeeSelector)

  const isMissing = !method
  useEffect(() => {
    if (isMissing) dispatch(loadAssetDepositMethods(assetId, true))
  }, [dispatch, isMissing, assetId])

  const hasClient = useParameterizedSelector(payPalClientSelector, { assetId }) !== undefined
  useEffect(() => {
    if (hasClient || getLoading(store.getState(), initializePayPalAccount).running > 0) return
    dispatch(initializePayPalAccount({ asset: assetId, method: PAYPAL_METHOD }))
  }, [dispatch, store, hasClient, assetId])

  return {
    method,
    /** Absent while they aren't known. */
    fee: method && fee,
    // One that was lowered may have been exceeded before.
    limit: method && limit && Math.max(0, limit),
    isLoading: useParameterizedSelector(loadingActionSelector, loadAssetDepositMethods.type) && isMissing,
    isPreparing: useParameterizedSelector(loadingActionSelector, initializePayPalAccount.type),
    reload: () => dispatch(loadAssetDepositMethods(assetId, true)),
  }
}
