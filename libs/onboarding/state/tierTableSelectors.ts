import type { RootState, Selector } from '@veltra/framework/state'
import './onboarding'

/** What the tiers of the user's country demand, from the first on. Empty until it is known. */
export const tierTableSelector = ({ onboarding }: RootState) => onboarding.tierTable.config
export const tierTableLoadErrorSelector = ({ onboarding }: RootState) => onboarding.tierTable.loadError
export const hasTierTableSelector: Selector<boolean> = state => tierTableSelector(state).length > 0

const requirementsOf = (tier: number) => (state: RootState) =>
  tierTableSelector(state)[tier - 1]?.requirements

export const tier1RequirementsSelector = requirementsOf(1)
export const tier2RequirementsSelector = requirementsOf(2)
export const tier3RequirementsSelector = requirementsOf(3)

const requires =
  (field: string): Selector<boolean> =>
  state =>
    tier2RequirementsSelector(state)?.fields?.includes(field) ?? false

export const requiresSSNSelector = requires('ssn')
export const requiresOccupationSelector = requires('occupation')
