import type { TierRow } from '@veltra/api/operations/tiers'
import { createAction } from '@veltra/framework/createAction'

/** Asks what the tiers of the user's country demand, unless that is known. */
export const loadTierTable = createAction('ONBOARDING/TIER_TABLE/LOAD_CONFIG')
export const setTierTable = createAction(
  'ONBOARDING/TIER_TABLE/SET_CONFIG',
  (config: readonly TierRow[], country: string) => ({ config, country }),
)
export const clearTierTable = createAction('ONBOARDING/TIER_TABLE/CLEAR')
export const setTierTableLoadError = createAction(
  'ONBOARDING/TIER_TABLE/SET_LOAD_ERROR',
  (loadError: boolean) => ({ loadError }),
)
