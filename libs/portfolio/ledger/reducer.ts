import { isEqual } from 'es-toolkit/predicate'
import { createReducer } from '@veltra/framework/createReducer'
import * as actions from './actions'

type Filters = Pick<LedgerState, 'assetsFilter' | 'typeFilter'>

/** Whether the entries are those of these filters. */
export const isLedgerOf = (
  { assetsFilter = [], typeFilter = 'all' }: Filters,
  { asset = [], type = 'all' }: actions.LedgerFilters,
) => typeFilter === type && isEqual(assetsFilter, asset)

const hasFilters = (filters: Filters) => !isLedgerOf(filters, {})

export interface LedgerState extends actions.LedgerPage {
  /** What the entries are, or will be once they have been asked for. */
  readonly assetsFilter?: readonly string[]
  /** Absent for all. */
  readonly typeFilter?: string
  readonly isAskedFor: boolean
  /** Whether the account has any entry at all; null until that is known. */
  readonly hasEntries: boolean | null
}

declare module '@veltra/framework/state' {
  interface RootState {
    ledger: LedgerState
  }
}

const NO_ENTRIES = Object.freeze({ entries: Object.freeze({}), isAskedFor: false })
const INITIAL_STATE: LedgerState = Object.freeze({ ...NO_ENTRIES, hasEntries: null })

/** That nothing passes the filters doesn't mean that there is nothing. */
const knowsEntries = (state: LedgerState, { entries }: actions.LedgerPage) => {
  if (Object.keys(entries).length > 0) return true
  return hasFilters(state) ? state.hasEntries : (state.hasEntries ?? false)
}

/** No list shows the entries of another. Also the same filters, set again, have ended a load that was on its way. */
const changeFilters = (
  state: LedgerState,
  { asset = [], type = 'all' }: actions.LedgerFilters,
): LedgerState =>
  isLedgerOf(state, { asset, type })
    ? { ...state, isAskedFor: false }
    : { ...NO_ENTRIES, hasEntries: state.hasEntries, assetsFilter: asset, typeFilter: type }

export const ledgerReducer = createReducer<LedgerState>(INITIAL_STATE, on => [
  on(actions.fetchLedgerEntries, (state, { payload }) => ({
    ...changeFilters(state, payload.params ?? {}),
    isAskedFor: true,
  })),
  on(actions.storeLedgerEntries, (state, { payload }) => ({
    assetsFilter: state.assetsFilter,
    typeFilter: state.typeFilter,
    isAskedFor: true,
    ...payload,
    hasEntries: knowsEntries(state, payload),
  })),
  on(actions.clearAllLedgerEntries, ({ hasEntries }) => ({ ...INITIAL_STATE, hasEntries })),
  on(actions.setLedgerTypeFilter, (state, { payload: { type } }) =>
    changeFilters(state, { asset: state.assetsFilter, type }),
  ),
  on(actions.setLedgerAssetsFilter, (state, { payload: { assets } }) =>
    changeFilters(state, { asset: assets, type: state.typeFilter }),
  ),
  on(actions.removeLedgerAssetFilter, (state, { payload }) =>
    changeFilters(state, {
      asset: state.assetsFilter?.filter(asset => asset !== payload.asset),
      type: state.typeFilter,
    }),
  ),
])
