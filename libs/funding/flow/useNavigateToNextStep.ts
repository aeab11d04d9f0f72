import type { WithdrawalAddress, WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { toCome } from '@veltra/framework/toCome'

/** One of the fields that a method asks for. */
export interface BankStep {
  method: WithdrawalMethod
  assetId: string
  index: number
  /** The field. */
  step: string
  /** The account that is edited; absent for a new one. */
  address?: WithdrawalAddress
}

/** Leads from one field of a bank account to the next. */
export const useNavigateToNextStep: (step: BankStep) => { navigateToNextStep: () => void } = toCome(
  'The steps to a bank account',
  () => ({ navigateToNextStep: () => {} }),
)
