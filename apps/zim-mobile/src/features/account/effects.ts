import type { Effect } from '@veltra/framework/effects'

export const tradeVolumeEffects: readonly Effect[] = []
export const accountPreferencesEffects: readonly Effect[] = []
export const accountEffects: readonly Effect[] = []
export const apiEffects: readonly Effect[] = []
