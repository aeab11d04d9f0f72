import type { Effect } from '@veltra/framework/effects'
import { toCome } from '@veltra/framework/toCome'

export const validateOrderEffects: readonly Effect[] = toCome('Checking an order', [])
