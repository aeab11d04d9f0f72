import type { Effect } from '@veltra/framework/effects'

export { futuresStatusEffects } from './state/status.effects'

export const futuresCreateOrderEffects: readonly Effect[] = []
export const futuresEditOrderEffects: readonly Effect[] = []
export const futuresAuthEffects: readonly Effect[] = []
export const futuresTransferEffects: readonly Effect[] = []
export const futuresTradingEffects: readonly Effect[] = []
export const futuresMarketsEffects: readonly Effect[] = []
export const futureOrdersHistoryEffects: readonly Effect[] = []
