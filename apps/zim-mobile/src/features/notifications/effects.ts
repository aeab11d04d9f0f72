import type { Effect } from '@veltra/framework/effects'

export const priceAlertsEffects: readonly Effect[] = []
export const notificationEffects: readonly Effect[] = []
export const contentCardsEffects: readonly Effect[] = []
