import { useEffect, useLayoutEffect, useMemo } from 'react'
import { getFundingSDKGroupedListItems } from '../methods/groupedLists'
import { useAssetInfoMap } from './assetInfo'
import {
  INITIAL_SDK_PRIVATE_STORE_LOADING,
  isPrivateStoreRead$,
  sdkPublicStore$,
  setPrivateStore,
} from './stores'
import { useAddresses } from './useAddresses'
import { useAllFundingSDKMethods } from './useFundingSDKMethodsByParams'
import { useSelectedSDKMethod } from './useSelectedSDKMethod'
import { useSyncBehaviorSubject } from './useSyncBehaviorSubject'

/** Works out what follows from the user's choice. */
const Derivation = () => {
  const choice = useSyncBehaviorSubject(sdkPublicStore$)
  const { data, ...methodsQuery } = useAllFundingSDKMethods(choice)
  const { sdkMethods, surroundings, isWithdrawalOrchestration = false } = data ?? {}
  const listed = sdkMethods?.find(({ name }) => name === choice.method)
  const network = sdkMethods?.find(it => it.crypto?.networkName === choice.network)?.crypto?.networkName

  const selectedSDKMethod = useSelectedSDKMethod({
    ...choice,
    listed,
    surroundings,
    refetch: methodsQuery.refetch,
  })
  const { mode, asset } = choice
  const addresses = useAddresses(
    { mode, asset, method: listed?.name, isOrchestrated: isWithdrawalOrchestration, sdkMethods },
    selectedSDKMethod,
  )

  const assetInfoMap = useAssetInfoMap()
  const sdkGroupedListItemsPerGroupingMode = useMemo(() => {
    if (!sdkMethods || !surroundings) return undefined
    const { accountSettings, wording } = surroundings
    const country = accountSettings?.country
    return getFundingSDKGroupedListItems({ sdkMethods, assetInfoMap, network, country, wording })
  }, [sdkMethods, surroundings, assetInfoMap, network])

  // Before the screens are drawn, so that they never show what belongs to the last choice.
  useLayoutEffect(() =>
    setPrivateStore({
      basePublicStore: { ...choice, method: listed?.name, network },
      sdkQueries: { methods: methodsQuery, addresses: addresses.query },
      sdkMethods,
      sdkAddresses: addresses.data,
      selectedSDKMethod,
      sdkGroupedListItemsPerGroupingMode,
      isWithdrawalOrchestration,
    }),
  )
  useEffect(() => () => setPrivateStore(INITIAL_SDK_PRIVATE_STORE_LOADING), [])
  return null
}

/** Keeps the private store up to date while a screen reads it. */
export const FundingSDKStores = () => (useSyncBehaviorSubject(isPrivateStoreRead$) ? <Derivation /> : null)
