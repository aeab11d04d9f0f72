import type { ApiErrorCode } from '@veltra/api/errorCodes'
import type { DepositMethod } from '@veltra/api/operations/fundingRecords'
import type { DirectFundingAccount } from '@veltra/api/operations/linkedAccountRecords'
import { createReducer } from '@veltra/framework/createReducer'
import { setPayPalDepositMethod } from '../deposits/actions'
import { getOutcome, type FundingOutcome } from '../results/getOutcome'
import * as actions from './actions'
import type { PayPalServiceError } from './PayPalServiceError'

interface Rolling {
  max?: number
  used?: number
  period_hours?: number
}

export interface PayPalLimits {
  /** How many accounts may be linked at a time, and within a while. */
  account_limits?: { concurrent?: Omit<Rolling, 'period_hours'>; rolling?: Rolling }
  /** How many deposits there may be. */
  transaction_limits?: { rolling?: Rolling }
  deposit_limit?: { max_per_deposit?: number; rolling?: Rolling }
}

/** The last one of anything but a deposit, and what it was that failed: nobody takes it for their own. */
export interface PayPalFailure {
  readonly of: 'link' | 'client' | 'removal'
  readonly error: ApiErrorCode | PayPalServiceError
}

export interface PayPalState {
  readonly accounts?: readonly DirectFundingAccount[]
  readonly limits?: PayPalLimits
  readonly depositAddress?: DepositMethod
  /** It is of one currency. */
  readonly initializeAccountResponse?: actions.PayPalClient & { readonly asset: string }
  readonly depositOutcome?: FundingOutcome
  readonly failure?: PayPalFailure
}

declare module '@veltra/framework/state' {
  interface RootState {
    payPal: PayPalState
  }
}

export const INITIAL_STATE: PayPalState = Object.freeze({})

const countAccounts = ({ limits }: PayPalState, change: number): PayPalLimits => {
  const { concurrent } = limits?.account_limits ?? {}
  return {
    ...limits,
    account_limits: {
      ...limits?.account_limits,
      concurrent: { ...concurrent, used: (concurrent?.used ?? 0) + change },
    },
  }
}

/** What a method tells of the accounts that are linked for it, and of their limits; nothing when it doesn't say. */
export const readPayPalMethod = (method?: DepositMethod): Pick<PayPalState, 'accounts' | 'limits'> => {
  const [first] = method?.information ?? []
  if (!first) return {}
  const { accounts, ...limits } = (first.miscellaneous ?? {}) as PayPalLimits & Pick<PayPalState, 'accounts'>
  return { accounts, limits }
}

const storeMethod = (state: PayPalState, method?: DepositMethod): PayPalState => {
  if (!method) return state
  const { information: _, ...depositAddress } = method
  // Limits are amounts in the currency of their method.
  const isOfSameCurrency = state.depositAddress?.asset === method.asset
  const limits = isOfSameCurrency ? state.limits : undefined
  return { ...state, limits, ...readPayPalMethod(method), depositAddress }
}

const createFail =
  (of: PayPalFailure['of']) =>
  (state: PayPalState, { payload }: { payload: Pick<PayPalFailure, 'error'> }): PayPalState => ({
    ...state,
    failure: { of, error: payload.error },
  })

const forgetDeposit = (state: PayPalState): PayPalState => ({ ...state, depositOutcome: undefined })

export const payPalReducer = createReducer<PayPalState>(INITIAL_STATE, on => [
  on(setPayPalDepositMethod, (state, { payload }) => storeMethod(state, payload.payPalDepositMethod)),

  on(actions.confirmPayPalAccountSuccess, (state, { payload: { result } }) => ({
    ...state,
    accounts: result.payload.accounts,
    limits: countAccounts(state, 1),
  })),
  on(actions.linkPayPalAccountFailed, createFail('link')),

  on(actions.initializePayPalAccount, state => ({ ...state, initializeAccountResponse: undefined })),
  on(actions.initializePayPalAccountSuccess, (state, { payload: { result, asset } }) => ({
    ...state,
    initializeAccountResponse: { ...result, asset },
  })),
  on(actions.initializePayPalAccountFailed, createFail('client')),

  on(actions.deletePayPalAccountSuccess, (state, { payload: { account_id } }) => ({
    ...state,
    accounts: state.accounts?.filter(account => account.account_id !== account_id),
    limits: countAccounts(state, -1),
  })),
  on(actions.deletePayPalAccountFailed, createFail('removal')),

  on(actions.confirmPayPalDeposit, forgetDeposit),
  on(actions.createPayPalDepositSuccess, state => ({ ...state, depositOutcome: { status: 'accepted' } })),
  on(actions.createPayPalDepositFailed, (state, { payload: { error } }) => ({
    ...state,
    depositOutcome: getOutcome(undefined, error),
  })),
  on(actions.resetPayPalDeposit, forgetDeposit),
])
