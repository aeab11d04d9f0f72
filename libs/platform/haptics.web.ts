import type { HapticPair } from './haptics'

export const triggerHaptic = (_pair: HapticPair) => undefined
