import { useSelector } from 'react-redux'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { accountIibanSelector } from '@veltra/user-account/identity'

/** What events tell of the payment that the screen is about. */
export const usePaymentTracking = () => {
  const params = useParams<Routes.PlaidConfirmation>()
  const paymentReference = useSelector(accountIibanSelector)
  return { ...params, ...(paymentReference && { paymentReference }) }
}
