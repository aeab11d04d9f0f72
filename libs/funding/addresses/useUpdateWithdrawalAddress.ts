import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { updateWithdrawalAddress } from '../withdrawals/actions'
import { useAddressChange, type OnAddress } from './useAddressChange'

/** Gives a saved address the name and the details that the user has entered. The callbacks get the new name. */
export const useUpdateWithdrawalAddress = (
  onSuccess: OnAddress,
  /** Absent while the screen makes a new address. */
  address?: WithdrawalAddress,
  onError?: OnAddress,
  onConfirmationNeeded?: OnAddress,
) => {
  const { send, submission } = useAddressChange(updateWithdrawalAddress, {
    onSuccess,
    onError,
    onConfirmationNeeded,
  })
  return {
    ...submission,
    updateAddress: () => {
      if (address) send(updateWithdrawalAddress(address.id))
    },
  }
}
