import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { usePollWithdrawalAddressesForAsset } from '@veltra/funding/addresses/usePollWithdrawalAddressesForAsset'
import { withdrawalAddressSelector } from '@veltra/funding/withdrawals/selectors'

/**
 * Whether the name of the address stands for another one by now. Withdrawals go by the name, so the money would not go where
 * the review says.
 */
export const useIsDestinationReplaced = (assetId: string, { id, info }: WithdrawalAddress) => {
  usePollWithdrawalAddressesForAsset(assetId, true, 'all')
  const listed = useParameterizedSelector(withdrawalAddressSelector, { assetName: assetId, addressId: id })
  return (
    listed !== undefined &&
    Object.entries(info).some(([field, text]) => String(listed.info[field] ?? '') !== String(text ?? ''))
  )
}
