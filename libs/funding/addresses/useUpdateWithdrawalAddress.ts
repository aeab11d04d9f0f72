import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { toCome } from '@veltra/framework/toCome'
import type { AddressSubmission, OnAddress } from './useNewWithdrawalAddressAction'

/** Gives a saved address the name and the details that the user has entered. The callbacks get the new name. */
export const useUpdateWithdrawalAddress: (
  onSuccess: OnAddress,
  /** Absent while the screen makes a new address. */
  address?: WithdrawalAddress,
  onError?: OnAddress,
  /** The user has to answer an e-mail first. */
  onConfirmationNeeded?: OnAddress,
) => AddressSubmission & { updateAddress: () => void } = toCome('Changes of withdrawal addresses', () => ({
  updateAddress: () => {},
  isSubmitting: false,
}))
