import type { ApiErrorCode } from '@veltra/api/errorCodes'
import type { DirectDeposit, DirectFundingAccount } from '@veltra/api/operations/linkedAccountRecords'
import { createAction } from '@veltra/framework/createAction'
import type { PayPalServiceError } from './PayPalServiceError'

/** What requests call the method, too. */
export const PAYPAL_METHOD = 'PayPal'
/** For so many days nobody can withdraw what has come from there. */
export const PAYPAL_HOLD_DAYS = 3

interface OfMethod {
  /** By its exchange code. */
  asset: string
  method: typeof PAYPAL_METHOD
}

/** What the user has agreed to in PayPal's window. */
export interface PayPalConsent {
  device_data: string
  nonce_token: string
}

/** By these the exchange lets the app talk to PayPal. */
export interface PayPalClient {
  payload: { client_token?: string; risk_correlation_id?: string | null }
}

type Failure = { error: ApiErrorCode }
const toFailure = (error: ApiErrorCode): Failure => ({ error })

/** Has the user choose an account at PayPal, and ties it to theirs here. */
export const linkPayPalAccount = createAction('PAYPAL/LINK_ACCOUNT', (method: OfMethod) => method)
export const confirmPayPalAccount = createAction(
  'PAYPAL/CONFIRM_ACCOUNT',
  (account: OfMethod & { payload: { data: PayPalConsent } }) => account,
)
export const confirmPayPalAccountSuccess = createAction(
  'PAYPAL/CONFIRM_ACCOUNT_SUCCESS',
  (result: { payload: { accounts: DirectFundingAccount[] } }) => ({ result }),
)
export const linkPayPalAccountFailed = createAction(
  'PAYPAL/LINK_ACCOUNT_FAILED',
  (error: ApiErrorCode | PayPalServiceError) => ({ error }),
)

/** Asks for what a deposit of the currency needs to talk to PayPal. */
export const initializePayPalAccount = createAction('PAYPAL/INITIALIZE_ACCOUNT', (method: OfMethod) => method)
export const initializePayPalAccountSuccess = createAction(
  'PAYPAL/INITIALIZE_ACCOUNT_SUCCESS',
  (result: PayPalClient, asset: string) => ({ result, asset }),
)
export const initializePayPalAccountFailed = createAction('PAYPAL/INITIALIZE_ACCOUNT_FAILED', toFailure)

interface Deletion {
  body: OfMethod
  account_id: string
}

/** Unlinks an account from which the user pays in. */
export const deletePayPalAccount = createAction('PAYPAL/DELETE_ACCOUNT', (deletion: Deletion) => deletion)
export const deletePayPalAccountSuccess = createAction(
  'PAYPAL/DELETE_ACCOUNT_SUCCESS',
  (deletion: Deletion) => deletion,
)
export const deletePayPalAccountFailed = createAction('PAYPAL/DELETE_ACCOUNT_FAILED', toFailure)

/** Has PayPal pay what the user has reviewed. The amount is a decimal text. */
export const confirmPayPalDeposit = createAction(
  'PAYPAL/CONFIRM_DEPOSIT',
  (deposit: Omit<DirectDeposit, 'payload'>) => deposit,
)
export const createPayPalDepositSuccess = createAction('PAYPAL/CREATE_DEPOSIT_SUCCESS')
/** With `API_FUNDING_OUTCOME_UNKNOWN`, the money may be on its way. */
export const createPayPalDepositFailed = createAction('PAYPAL/CREATE_DEPOSIT_FAILED', toFailure)
/** Forgets what became of the last deposit. */
export const resetPayPalDeposit = createAction('PAYPAL/RESET_DEPOSIT')
