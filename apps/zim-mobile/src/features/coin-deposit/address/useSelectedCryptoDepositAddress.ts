import { useSelector } from 'react-redux'
import type { RootState } from '@veltra/framework/state'
import type { FundingSDKMethod } from '@veltra/funding/methods/types'
import { sdkPrivateStore$, type FundingSDKAddress } from '@veltra/funding/sdk/stores'
import { useFundingSDKAddresses } from '@veltra/funding/sdk/useFundingSDKState'
import { useSyncBehaviorSubject } from '@veltra/funding/sdk/useSyncBehaviorSubject'

const pickedAddressSelector = ({ deposit }: RootState) => deposit.selectedCryptoAddress

/** An address without a time at which it expires is good for ever. */
const isLasting = ({ expire_time }: FundingSDKAddress) => !Number(expire_time)

/** The one that the user has picked, or else the newest. */
export const chooseAddress = (addresses: readonly FundingSDKAddress[], picked?: string) =>
  addresses.find(({ address }) => address !== undefined && address === picked) ??
  addresses.find(({ is_new }) => is_new) ??
  addresses.find(isLasting)

/** The user's addresses for this method alone, absent until the exchange has told them, and the one to show. */
export const useSelectedCryptoDepositAddress = (method?: FundingSDKMethod) => {
  const picked = useSelector(pickedAddressSelector)
  const known = useFundingSDKAddresses()
  // Coins that go to the address of another network are lost.
  const addresses =
    method && known?.filter(address => address.asset === method.asset && address.method === method.name)
  const hasFailed = useSyncBehaviorSubject(sdkPrivateStore$, it => it.sdkQueries.addresses.isError)
  return {
    addresses,
    selectedAddress: addresses && chooseAddress(addresses, picked),
    hasFailed: !addresses && hasFailed,
  }
}
