import { useEffect, useRef } from 'react'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { FundingMode } from './fundingMode'
import type { getFundingSDKAssetsMap } from './methods/methodRecord'
import { useFundingSDKAssets } from './sdk/methodQueries'
import { sdkPublicStore$ } from './sdk/stores'
import { setFundingSDKState } from './sdk/useFundingSDKStateSetter'

interface AssetFunding {
  /** In either code. */
  asset: string
  mode: FundingMode
}

type KnownAsset = ReturnType<ReturnType<typeof getFundingSDKAssetsMap>['get']>

/** Makes funding begin with an asset of which the methods are known. */
export const initializeAssetFunding = ({ asset, mode }: AssetFunding, known: KnownAsset) =>
  setFundingSDKState({ asset: getCommonAssetName(asset), mode, ...getOnlyChoice(mode, known) })

/** Nobody has to choose where there is no choice. Which method a withdrawal takes follows from its address. */
const getOnlyChoice = (mode: FundingMode, known: KnownAsset) => {
  if (!known) return { method: undefined, network: undefined }
  const [method, otherMethod] = known.methodNames
  const [network, otherNetwork] = known.networkNames
  const isGiven = known.hasOneNetworkMultipleMethods || !otherMethod
  return {
    method: mode === FundingMode.Deposit && isGiven ? method : undefined,
    network: otherNetwork ? undefined : network,
  }
}

/** Gives what makes funding begin with this asset. */
export const useInitializeAssetFundingSDKState = ({ asset, mode }: AssetFunding) => {
  const name = getCommonAssetName(asset)
  const { data } = useFundingSDKAssets({ mode })
  const known = data?.sdkAssetsMap.get(name)
  const isChoiceDue = useRef(false)

  useEffect(() => {
    if (!known || !isChoiceDue.current) return
    isChoiceDue.current = false
    const { asset: chosenAsset, mode: chosenMode, method, network } = sdkPublicStore$.value
    // The user may have been faster than the list of methods.
    const isOpen = chosenAsset === name && chosenMode === mode && !method && !network
    if (isOpen) setFundingSDKState(getOnlyChoice(mode, known))
  }, [known, name, mode])

  return () => {
    isChoiceDue.current = !known
    initializeAssetFunding({ asset, mode }, known)
  }
}
