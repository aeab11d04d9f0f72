import { useDispatch, useStore } from 'react-redux'
import type { WithdrawalAddress, WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import type { RootState } from '@veltra/framework/state'
import type { AddressHandlers } from '@veltra/funding/addresses/useAddressChange'
import { useNewWithdrawalAddressAction } from '@veltra/funding/addresses/useNewWithdrawalAddressAction'
import { useUpdateWithdrawalAddress } from '@veltra/funding/addresses/useUpdateWithdrawalAddress'
import { clearNewWithdrawalAddressInfoField, setWithdrawalMethod } from '@veltra/funding/withdrawals/actions'
import { newWithdrawalAddressInfoSelector } from '@veltra/funding/withdrawals/selectors'

interface BankAccount {
  assetId: string
  method?: WithdrawalMethod
  /** The account that is changed; absent for a new one. */
  address?: WithdrawalAddress
}

/**
 * Gives what saves the account that the user has filled in, for the asset and the method of the screen alone: whatever was
 * begun for another one meanwhile stays out.
 */
export const useSaveBankAccount = (
  { assetId, method, address }: BankAccount,
  { onSuccess, onError, onConfirmationNeeded }: AddressHandlers,
) => {
  const store = useStore<RootState>()
  const dispatch = useDispatch()
  const creation = useNewWithdrawalAddressAction(true, onSuccess, onError, onConfirmationNeeded)
  const update = useUpdateWithdrawalAddress(onSuccess, address, onError, onConfirmationNeeded)
  const isSubmitting = creation.isSubmitting || update.isSubmitting

  const save = (fields: readonly string[]) => {
    if (isSubmitting) return
    dispatch(setWithdrawalMethod(assetId, method))
    const collected = Object.keys(newWithdrawalAddressInfoSelector(store.getState()) ?? {})
    for (const field of collected) {
      if (field === 'name_on_account' || fields.includes(field)) continue
      dispatch(clearNewWithdrawalAddressInfoField(field))
    }
    if (address) update.updateAddress()
    else creation.createNewAddress()
  }
  return { save, isSubmitting }
}
