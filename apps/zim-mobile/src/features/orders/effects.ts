import type { Effect } from '@veltra/framework/effects'

export const openOrdersEffects: readonly Effect[] = []
export const editOrderEffects: readonly Effect[] = []
export const tradesHistoryEffects: readonly Effect[] = []
export const ordersEffects: readonly Effect[] = []
export const ordersHistoryEffects: readonly Effect[] = []
export const spotCreateOrderEffects: readonly Effect[] = []
