import type { Effect } from '@veltra/framework/effects'

export const tradeBalanceEffects: readonly Effect[] = []
export const positionsEffects: readonly Effect[] = []
export const positionsHistoryEffects: readonly Effect[] = []
export const marginEffects: readonly Effect[] = []
