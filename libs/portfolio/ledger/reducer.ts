import { createReducer } from '@veltra/framework/createReducer'
import * as actions from './actions'

export interface LedgerState extends actions.LedgerPage {
  /** Whether the account has any entry at all; null until that is known. */
  readonly hasEntries: boolean | null
}

declare module '@veltra/framework/state' {
  interface RootState {
    ledger: LedgerState
  }
}

const INITIAL_STATE: LedgerState = Object.freeze({ entries: Object.freeze({}), hasEntries: null })

/** That nothing passes the filters doesn't mean that there is nothing. */
const knowsEntries = (state: LedgerState, page: actions.LedgerPage) => {
  if (Object.keys(page.entries).length > 0) return true
  const isFiltered = !!page.assetsFilter?.length || (page.typeFilter ?? 'all') !== 'all'
  return isFiltered ? state.hasEntries : (state.hasEntries ?? false)
}

export const ledgerReducer = createReducer<LedgerState>(INITIAL_STATE, on => [
  on(actions.storeLedgerEntries, (state, { payload }) => ({
    assetsFilter: state.assetsFilter,
    typeFilter: state.typeFilter,
    ...payload,
    hasEntries: knowsEntries(state, payload),
  })),
  on(actions.clearAllLedgerEntries, ({ hasEntries }) => ({ ...INITIAL_STATE, hasEntries })),
  on(actions.setLedgerTypeFilter, (state, { payload }) => ({ ...state, typeFilter: payload.type })),
  on(actions.setLedgerAssetsFilter, (state, { payload }) => ({ ...state, assetsFilter: payload.assets })),
  on(actions.removeLedgerAssetFilter, (state, { payload }) => ({
    ...state,
    assetsFilter: state.assetsFilter?.filter(asset => asset !== payload.asset),
  })),
])
