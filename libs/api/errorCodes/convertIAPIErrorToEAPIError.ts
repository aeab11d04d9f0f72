import { getApiErrors } from './getApiErrors'

/** An error whose message is the exchange's reason, "Order:Insufficient funds"; any other failure as it is. */
export const convertIAPIErrorToEAPIError = (error: unknown) => {
  const reason = getApiErrors(error)?.[0]
  if (!reason) return error
  const { errorClass, type, field } = reason
  return new Error([errorClass, type, ...(field && field !== type ? [field] : [])].join(':'))
}
