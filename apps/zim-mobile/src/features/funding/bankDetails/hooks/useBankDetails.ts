import { useFocusEffect } from '@react-navigation/native'
import { useIsFetching } from '@tanstack/react-query'
import { useCallback, useState } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { createLoadingSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { loadAssetDepositMethods } from '@veltra/funding/deposits/actions'
import { generatedDepositMethodsForAssetSelector } from '@veltra/funding/deposits/selectors'
import type { FiatDepositInformation } from '@veltra/funding/details/fiatDepositDetails'
import { FundingMode } from '@veltra/funding/fundingMode'
import { setFundingSDKState } from '@veltra/funding/sdk/useFundingSDKStateSetter'
import { useFundingSDKInternalStore } from '@veltra/funding/sdk/useFundingSDKStore'
import { sdkPublicStore$ } from '@veltra/funding/sdk/stores'
import { useSDKMethodOfScreen } from '@veltra/funding/sdk/useSDKMethodOfScreen'
import { useSyncBehaviorSubject } from '@veltra/funding/sdk/useSyncBehaviorSubject'
import { useActivation } from './useActivation'

const usualMethodSelector = (state: RootState, asset: { assetName: string }) =>
  generatedDepositMethodsForAssetSelector(state, asset)[0]?.name

const areMethodsLoadingSelector = createLoadingSelector(loadAssetDepositMethods)

const mode = FundingMode.Deposit

/**
 * Where the user sends a currency: the account that belongs to this currency and to the method that the screen names, and
 * never what was chosen elsewhere.
 */
export const useBankDetails = (assetId: string) => {
  const dispatch = useDispatch()
  const asset = getCommonAssetName(assetId)
  const [picked, setPicked] = useState<string>()
  const usual = useParameterizedSelector(usualMethodSelector, { assetName: assetId })
  const areMethodsLoading = useSelector(areMethodsLoadingSelector)
  const wanted = picked ?? usual

  useEffectOnce(() => void dispatch(loadAssetDepositMethods(assetId)))
  const ofScreen = useSDKMethodOfScreen({ assetId, mode })
  useFocusEffect(
    useCallback(() => {
      if (wanted) setFundingSDKState({ asset, mode, method: wanted })
    }, [asset, wanted]),
  )

  const { sdkAddresses, sdkQueries } = useFundingSDKInternalStore()
  const method = ofScreen?.name === wanted ? ofScreen : undefined
  const account = sdkAddresses?.find(it => it.asset === asset && it.method === method?.name)
  const details = (account?.information as FiatDepositInformation[] | undefined)?.[0]
  const { activate, isActivating, isUnlisted } = useActivation(assetId, method)

  const isAskedFor = useSyncBehaviorSubject(
    sdkPublicStore$,
    choice => choice.asset === asset && choice.method === wanted,
  )
  const isFetching = useIsFetching({ predicate: ({ queryKey }) => queryKey[1] === 'deposits' }) > 0
  const { methods, addresses } = sdkQueries
  const isOnItsWay =
    !isAskedFor ||
    areMethodsLoading ||
    isFetching ||
    methods.isLoading ||
    addresses.isLoading ||
    isActivating ||
    isUnlisted

  return {
    method,
    details,
    isActivating,
    /** The details won't come without another try. */
    isMissing: !details && !isOnItsWay,
    retry: () => {
      dispatch(loadAssetDepositMethods(assetId))
      void methods.refetch()
      if (method) void addresses.refetch()
      activate()
    },
    choose: (name: string) => {
      if (name !== picked) {
        trackEvent('Payment network changed', { previousNetwork: picked, newNetwork: name })
      }
      setPicked(name)
    },
  }
}
