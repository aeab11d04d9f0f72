import type { ApiErrorCode } from '@veltra/api/errorCodes'
import type { PlaidDeposit, PlaidInstitution } from '@veltra/api/operations/linkedAccountRecords'
import { createAction } from '@veltra/framework/createAction'

// The banks, which come page by page

/** Skipped while the list is fresh. Pages are counted from 1, and each asks for the next. */
export const loadPlaidInstitutions = createAction('PLAID/LOAD_INSTITUTIONS', (pageNumber: number) => ({
  pageNumber,
}))
export const cancelLoadPlaidInstitutions = createAction('PLAID/CANCEL_LOAD_INSTITUTIONS')
export const setPlaidInstitutions = createAction(
  'PLAID/SET_INSTITUTIONS',
  (institutions: readonly PlaidInstitution[], pageNumber: number, isLastPage: boolean) => ({
    institutions,
    pageNumber,
    isLastPage,
  }),
)
/** The list is complete. */
export const setPlaidInstitutionsLastFetchTimestamp = createAction(
  'PLAID/SET_INSTITUTIONS_LAST_FETCH_TIMESTAMP',
  (timestamp: number) => ({ timestamp }),
)

// The payment under way

/** A payment that the user starts at their bank in Europe. */
export type BankPayment = Extract<PlaidDeposit, { institution_id: string }>

/** Asks for what opens the bank's page. */
export const loadPlaidLinkToken = createAction('PLAID/LOAD_LINK_TOKEN', (payment: BankPayment) => payment)
export const setPlaidLinkToken = createAction('PLAID/SET_LINK_TOKEN', (token: string) => ({ token }))
/** Forgets the payment, also one whose token is still on its way. */
export const resetPlaidLinkToken = createAction('PLAID/RESET_LINK_TOKEN')

/** How an action has failed, by its type; without an error it is forgotten. */
export const setError = createAction('PLAID/SET_ERROR', (action: string, error?: ApiErrorCode) => ({
  action,
  error,
}))
export const clearErrors = createAction('PLAID/CLEAR_ERRORS')
