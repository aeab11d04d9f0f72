import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { readDecimal } from '@veltra/funding/methods/decimals'

/** Above some amounts the law wants to know who the money is for. Methods without such an amount never ask. */
export const getExceedsIntendedBeneficiaryThreshold = (method: WithdrawalMethod, amount: string) => {
  const threshold = readDecimal(method.intended_beneficiary_threshold)
  return threshold !== undefined && readDecimal(amount)?.gt(threshold) === true
}
