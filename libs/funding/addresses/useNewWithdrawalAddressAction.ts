import { useSelector } from 'react-redux'
import { createWithdrawalAddress } from '../withdrawals/actions'
import { newWithdrawalAddressInfoSelector, newWithdrawalAddressNameSelector } from '../withdrawals/selectors'
import { useAddressChange, type OnAddress } from './useAddressChange'

/**
 * Saves the withdrawal address that the user has filled in, for the asset and the method that were chosen last with
 * `setWithdrawalMethod`.
 */
export const useNewWithdrawalAddressAction = (
  /** The exchange may choose the method itself: true for bank accounts. */
  canOrchestrate: boolean,
  onSuccess: OnAddress,
  onError?: OnAddress,
  onConfirmationNeeded?: OnAddress,
) => {
  const { send, submission } = useAddressChange(createWithdrawalAddress, {
    onSuccess,
    onError,
    onConfirmationNeeded,
  })
  return {
    ...submission,
    createNewAddress: (options?: { withdrawal_orchestration?: boolean }) =>
      send(createWithdrawalAddress(canOrchestrate ? options : undefined)),
    addressInfo: useSelector(newWithdrawalAddressInfoSelector),
    addressId: useSelector(newWithdrawalAddressNameSelector),
  }
}
