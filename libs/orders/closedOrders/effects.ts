import type { Effect } from '@veltra/framework/effects'
import { toCome } from '@veltra/framework/toCome'

export const ordersHistoryEffects: readonly Effect[] = toCome('Loading the closed orders anew', [])
