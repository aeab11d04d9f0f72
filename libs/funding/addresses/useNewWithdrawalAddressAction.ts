import type { ApiErrorCode } from '@veltra/api/errorCodes'
import { toCome } from '@veltra/framework/toCome'
import type { AddressDetails, FieldError } from '../withdrawals/actions'

/** Each gets the name of the address, which is also its id. */
export type OnAddress = (addressId: string) => void

/** How the exchange has taken an address. */
export interface AddressSubmission {
  error?: ApiErrorCode
  errors?: readonly FieldError[]
  isSubmitting: boolean
}

/** Makes the withdrawal address whose name and details the user has given, once. */
export const useNewWithdrawalAddressAction: (
  /** The exchange may choose the method itself: true for bank accounts. */
  canOrchestrate: boolean,
  onSuccess: OnAddress,
  onError?: OnAddress,
  /** The user has to answer an e-mail first. */
  onConfirmationNeeded?: OnAddress,
) => AddressSubmission & {
  createNewAddress: (options?: { withdrawal_orchestration?: boolean }) => void
  addressInfo?: AddressDetails
  addressId?: string
} = toCome('New withdrawal addresses', () => ({ createNewAddress: () => {}, isSubmitting: false }))
