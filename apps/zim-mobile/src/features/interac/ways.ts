import type { DepositMethod, WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import {
  createInteracDeposit,
  createInteracWithdrawal,
  resetInteracDeposit,
  resetInteracWithdrawal,
} from '@veltra/funding/interac/actions'
import {
  interacDepositOutcomeSelector,
  interacWithdrawalOutcomeSelector,
} from '@veltra/funding/interac/selectors'
import { isDepositMethod } from '@veltra/funding/methods/methodRecord'

export type InteracMethod = DepositMethod | WithdrawalMethod

/** What differs between money that comes and money that goes. */
export const WAYS = {
  deposit: {
    title: 'Funding.deposit',
    event: 'Interac: Deposit',
    netAmount: 'Funding.interac.confirmation.creditAmount',
    create: createInteracDeposit,
    reset: resetInteracDeposit,
    outcomeSelector: interacDepositOutcomeSelector,
    successTitle: 'Funding.depositInitiated',
    successBody: 'Funding.interac.success.deposit',
  },
  withdraw: {
    title: 'Funding.withdraw',
    event: 'Interac: Withdrawal',
    netAmount: 'Funding.interac.confirmation.receiveAmount',
    create: createInteracWithdrawal,
    reset: resetInteracWithdrawal,
    outcomeSelector: interacWithdrawalOutcomeSelector,
    successTitle: 'Funding.withdrawalInitiated',
    successBody: 'Funding.interac.success.withdrawal',
  },
} as const

export const getMode = (method: InteracMethod) => (isDepositMethod(method) ? 'deposit' : 'withdraw')
