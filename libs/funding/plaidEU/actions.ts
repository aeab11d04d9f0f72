import type { ApiErrorCode } from '@veltra/api/errorCodes'
import type { PlaidDeposit } from '@veltra/api/operations/fundingRecords'
import { createAction } from '@veltra/framework/createAction'

/** A payment that the user starts at their bank in Europe. */
export type BankPayment = Extract<PlaidDeposit, { institution_id: string }>

/** Asks for what opens the bank's page. */
export const loadPlaidLinkToken = createAction('PLAID/LOAD_LINK_TOKEN', (payment: BankPayment) => payment)

/** How an action has failed, by its type; without an error it is forgotten. */
export const setError = createAction('PLAID/SET_ERROR', (action: string, error?: ApiErrorCode) => ({
  action,
  error,
}))
