/*
 * Holds the banks, the link token, the deposit method and the errors of payments from European
 * banks, and saves the banks across restarts. Pages are kept under their numbers, so a reload
 * replaces them one by one while the old ones stay readable. Importing this module also adds
 * `plaid` to RootState, which the selectors rely on.
 */
import { omit } from 'es-toolkit/object'
import type { ApiErrorCode } from '@veltra/api/errorCodes'
import type { DepositMethod } from '@veltra/api/operations/fundingRecords'
import type { PlaidInstitution } from '@veltra/api/operations/linkedAccountRecords'
import { createReducer } from '@veltra/framework/createReducer'
import { hasFields, isListOf, isNumber, isOptional, isRecordOf, isText } from '@veltra/framework/kinds'
import { persistReducer, type PersistRecord } from '@veltra/framework/persist'
import { setPlaidEUDepositMethod } from '../deposits/actions'
import * as actions from './actions'

interface PlaidState {
  /** By the type of the action that has failed. */
  readonly errors: Readonly<Record<string, ApiErrorCode | undefined>>
  /** By the number of their page. */
  readonly institutions: Readonly<Record<number, readonly PlaidInstitution[]>> | null
  /** When the last page of a complete list came, in milliseconds. */
  readonly institutionsLastFetchTimestamp: number | null
  /**
   * Null until a token has come, and again after a reset. It isn't saved, so a restart begins
   * without one.
   */
  readonly linkToken: string | null
  /**
   * Undefined while no method is known, which the selectors read as Plaid not being available in
   * Europe.
   */
  readonly depositAddress?: DepositMethod
}

declare module '@veltra/framework/state' {
  interface RootState {
    plaid: PlaidState & PersistRecord
  }
}

export const PLAID_REDUCER_KEY = 'plaidReducer'

const INITIAL_STATE: PlaidState = Object.freeze({
  errors: {},
  institutions: null,
  institutionsLastFetchTimestamp: null,
  linkToken: null,
})

const reducer = createReducer<PlaidState>(INITIAL_STATE, on => [
  on(setPlaidEUDepositMethod, (state, { payload }) => ({
    ...state,
    depositAddress: payload.plaidDepositMethod,
  })),
  on(actions.setPlaidInstitutions, (state, { payload: { institutions, pageNumber, isLastPage } }) => {
    // Spreading null adds nothing, so the first page needs no case of its own. If pages 1, 2 and 3
    // are held and page 2 arrives as the last, it replaces the old page 2 and page 3 is dropped.
    // Object.entries gives the keys as texts, hence the Number below.
    const pages = Object.entries({ ...state.institutions, [pageNumber]: institutions })
    // An earlier list may have been longer.
    const listed = isLastPage ? pages.filter(([number]) => Number(number) <= pageNumber) : pages
    return { ...state, institutions: Object.fromEntries(listed) }
  }),
  on(actions.setPlaidInstitutionsLastFetchTimestamp, (state, { payload }) => ({
    ...state,
    institutionsLastFetchTimestamp: payload.timestamp,
  })),
  on(actions.setPlaidLinkToken, (state, { payload }) => ({ ...state, linkToken: payload.token })),
  on(actions.resetPlaidLinkToken, state => ({
    ...state,
    linkToken: null,
    errors: omit(state.errors, [actions.loadPlaidLinkToken.type]),
  })),
  on(actions.setError, (state, { payload: { action, error } }) => ({
    ...state,
    errors: { ...state.errors, [action]: error },
  })),
  on(actions.clearErrors, state => ({ ...state, errors: {} })),
])

/**
 * The banks and their timestamp belong together in the whitelist: a timestamp restored without its
 * list would make the list count as fresh, and nothing would be loaded for up to an hour.
 */
export const plaidReducer = persistReducer<PlaidState>(
  {
    key: PLAID_REDUCER_KEY,
    whitelist: ['institutions', 'institutionsLastFetchTimestamp'],
    kinds: {
      institutions: isOptional(isRecordOf(isListOf(hasFields({ institution_id: isText, name: isText })))),
      institutionsLastFetchTimestamp: isOptional(isNumber),
    },
    timeout: 0,
    // There are thousands of banks, too many to write them all again with each page.
    throttle: 5000,
  },
  reducer,
)
