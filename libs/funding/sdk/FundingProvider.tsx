import { mapValues } from 'es-toolkit/object'
import { useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { useSession } from '@veltra/framework/hooks'
import { setDepositMethodsBlacklistFromFundingSDK } from '../deposits/actions'
import { FundingMode } from '../fundingMode'
import type { FundingMethodsConfig } from '../methods/types'
import {
  setTemporaryFundingSDKFeatureFlags,
  setWithdrawalMethodsBlacklistFromFundingSDK,
} from '../withdrawals/actions'
import { useFundingSDKFeatureFlagTyped } from './flags'
import { FundingSDKStores } from './FundingSDKStores'
import { useFundingMethodRecords } from './methodQueries'

/** The names of the methods that the remote configuration has switched off, by asset. */
const getDisabledMethods = (config: FundingMethodsConfig | undefined, mode: FundingMode) =>
  mapValues(config?.[mode] ?? {}, (methods = {}) =>
    Object.keys(methods).filter(name => methods[name]?.disabled === true),
  )

/** The effects of funding go by the same switches as its screens. */
const useSyncFlags = () => {
  const dispatch = useDispatch()
  // Its end resets what the store holds.
  const session = useSession()
  const config = useFundingSDKFeatureFlagTyped('fundingMethodsConfig')
  const isOrchestrated = useFundingSDKFeatureFlagTyped('enableWithdrawalOrchestration') === true
  const isPinned = useFundingSDKFeatureFlagTyped('enableFeePinning') === true

  useEffect(() => {
    dispatch(
      setTemporaryFundingSDKFeatureFlags({
        enableWithdrawalOrchestration: isOrchestrated,
        enableWithdrawalFeePinning: isPinned,
      }),
    )
  }, [dispatch, session, isOrchestrated, isPinned])
  useEffect(() => {
    dispatch(setDepositMethodsBlacklistFromFundingSDK(getDisabledMethods(config, FundingMode.Deposit)))
    dispatch(setWithdrawalMethodsBlacklistFromFundingSDK(getDisabledMethods(config, FundingMode.Withdraw)))
  }, [dispatch, session, config])
}

/** Stands once in the app, beside its screens, and feeds what they read of funding methods. */
export const FundingProvider = () => {
  useSyncFlags()
  // Screens of funding open with the methods there already.
  useFundingMethodRecords({ mode: FundingMode.Deposit })
  useFundingMethodRecords({ mode: FundingMode.Withdraw })
  return <FundingSDKStores />
}
