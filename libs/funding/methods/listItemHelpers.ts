import type { FundingChoice, FundingSDKListItem, FundingSDKMethod } from './types'
import { FundingSDKListItemType } from './kinds'

const getSDKMethods = ({ data }: FundingSDKListItem): readonly FundingSDKMethod[] => {
  if ('sdkMethods' in data) return data.sdkMethods
  return data.sdkMethod ? [data.sdkMethod] : []
}

/** Reads the entries of funding lists, whatever they stand for. */
export const fundingSDKListItemHelpers = {
  getSDKMethods,
  getFirstSDKMethod: (item: FundingSDKListItem): FundingSDKMethod | undefined => getSDKMethods(item)[0],
  getNetwork: ({ data }: FundingSDKListItem) => ('network' in data ? data.network : undefined),
  /** What the user has chosen by this entry. */
  getSDKStatePatch: (item: FundingSDKListItem): FundingChoice | undefined => {
    switch (item.type) {
      case FundingSDKListItemType.CryptoNetworkWithMultipleMethods:
        return { network: item.data.network.network }
      case FundingSDKListItemType.CryptoNetworkWithOneMethod:
        return { network: item.data.network.network, method: item.data.sdkMethod.name }
      case FundingSDKListItemType.ManualTransferMethods:
        return {}
      case FundingSDKListItemType.SingleMethod:
        return { method: item.data.sdkMethod.name }
      default:
        return undefined
    }
  },
}
