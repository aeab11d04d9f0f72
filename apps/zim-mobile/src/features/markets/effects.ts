import type { Effect } from '@veltra/framework/effects'

export const marketDetailsEffects: readonly Effect[] = []
export const marketsEffects: readonly Effect[] = []
export const ohlcEffects: readonly Effect[] = []
export const recentTradesEffects: readonly Effect[] = []
