import { useFocusEffect } from '@react-navigation/native'
import { useIsFetching } from '@tanstack/react-query'
import { useCallback, useState } from 'react'
import { useDispatch } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { loadAssetDepositMethods } from '@veltra/funding/deposits/actions'
import {
  availableDepositMethodsForAssetSelector,
  generatedDepositMethodsForAssetSelector,
} from '@veltra/funding/deposits/selectors'
import type { FiatDepositInformation } from '@veltra/funding/details/fiatDepositDetails'
import { FundingMode } from '@veltra/funding/fundingMode'
import { isFundingMethodInterac } from '@veltra/funding/interac/isFundingMethodInterac'
import { setFundingSDKState } from '@veltra/funding/sdk/useFundingSDKStateSetter'
import { useFundingSDKInternalStore } from '@veltra/funding/sdk/useFundingSDKStore'
import { useSDKMethodOfScreen } from '@veltra/funding/sdk/useSDKMethodOfScreen'
import { useActivation } from './useActivation'

/** The first with an account that is open already, or else the first that takes transfers. */
const usualMethodSelector = (state: RootState, asset: { assetName: string }) =>
  (
    generatedDepositMethodsForAssetSelector(state, asset)[0] ??
    availableDepositMethodsForAssetSelector(state, asset).find(method => !isFundingMethodInterac(method))
  )?.name

const haveMethodsFailedSelector = (state: RootState) => getLoading(state, loadAssetDepositMethods).hasFailed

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
  const haveMethodsFailed = useParameterizedSelector(haveMethodsFailedSelector, undefined)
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
  const { activate, isActivating } = useActivation(assetId, method)
  const isFetching = useIsFetching({ predicate: ({ queryKey }) => queryKey[1] === 'deposits' }) > 0
  const isOnItsWay = isFetching || sdkQueries.addresses.isLoading || isActivating
  const hasFailed = method ? !isOnItsWay : sdkQueries.methods.isError || (!wanted && haveMethodsFailed)

  return {
    method,
    details,
    isActivating,
    /** The details won't come without another try. */
    isMissing: !details && hasFailed,
    retry: () => {
      dispatch(loadAssetDepositMethods(assetId))
      void sdkQueries.methods.refetch()
      if (method) void sdkQueries.addresses.refetch()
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
