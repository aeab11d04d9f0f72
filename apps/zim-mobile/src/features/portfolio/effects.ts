import type { Effect } from '@veltra/framework/effects'

export const balancesEffects: readonly Effect[] = []
export const ledgerEffects: readonly Effect[] = []
