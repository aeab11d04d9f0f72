import type { TierRow } from '@veltra/api/operations/tiers'
import { createReducer, storePayload } from '@veltra/framework/createReducer'
import { clearTierTable, setTierTable, setTierTableLoadError } from './tierTableActions'

export interface TierTableState {
  /** What the tiers of the user's country demand, from the first on. Empty until it is known. */
  readonly config: readonly TierRow[]
  /** For which it holds. */
  readonly country?: string
  readonly loadError: boolean
}

const INITIAL_STATE: TierTableState = Object.freeze({ config: [], loadError: false })

export const tierTableReducer = createReducer(INITIAL_STATE, on => [
  on(setTierTable, storePayload),
  on(setTierTableLoadError, storePayload),
  on(clearTierTable, () => INITIAL_STATE),
])
