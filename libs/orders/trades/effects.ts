import type { Effect } from '@veltra/framework/effects'
import { toCome } from '@veltra/framework/toCome'

export const MAX_TRADES_PER_PAGE = 30

export const tradesHistoryEffects: readonly Effect[] = toCome("Loading the user's trades", [])
