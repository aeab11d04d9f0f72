import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { isSamePlace } from '@veltra/funding/addresses/isSamePlace'
import { usePollWithdrawalAddressesForAsset } from '@veltra/funding/addresses/usePollWithdrawalAddressesForAsset'
import { withdrawalAddressSelector } from '@veltra/funding/withdrawals/selectors'

/**
 * Whether the name of the address stands for another one by now. Withdrawals go by the name, so the money would not go where
 * the review says.
 */
export const useIsDestinationReplaced = (assetId: string, address: WithdrawalAddress) => {
  usePollWithdrawalAddressesForAsset(assetId, true, 'all')
  const listed = useParameterizedSelector(withdrawalAddressSelector, {
    assetName: assetId,
    addressId: address.id,
  })
  return listed !== undefined && !isSamePlace(address, listed)
}
