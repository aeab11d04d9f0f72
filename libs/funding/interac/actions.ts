import type { ApiErrorCode } from '@veltra/api/errorCodes'
import { createAction } from '@veltra/framework/createAction'

export interface InteracRequest {
  /** An exchange code. */
  asset: string
  /** A decimal text. */
  amount: string
  /** The method's name. */
  method: string
  /** The answer to the second factor, where one is asked for. */
  otp?: string
  /** The method has to be activated before its first use. */
  needsActivation: boolean
}

/** With the id by which the exchange lists it. */
export interface InteracAnswer {
  readonly reference_id?: string
}

const request = (payload: InteracRequest) => payload
const succeed = (response: InteracAnswer) => ({ response })
/** Without an error nothing is wrong any more. */
const fail = (error?: ApiErrorCode) => ({ error })

export const createInteracDeposit = createAction('INTERAC/CREATE_DEPOSIT', request)
export const createInteracDepositSuccess = createAction('INTERAC/CREATE_DEPOSIT_SUCCESS', succeed)
export const createInteracDepositFailed = createAction('INTERAC/CREATE_DEPOSIT_FAILED', fail)
export const resetInteracDeposit = createAction('INTERAC/RESET_DEPOSIT')

export const createInteracWithdrawal = createAction('INTERAC/CREATE_WITHDRAWAL', request)
export const createInteracWithdrawalSuccess = createAction('INTERAC/CREATE_WITHDRAWAL_SUCCESS', succeed)
export const createInteracWithdrawalFailed = createAction('INTERAC/CREATE_WITHDRAWAL_FAILED', fail)
export const resetInteracWithdrawal = createAction('INTERAC/RESET_WITHDRAWAL')
