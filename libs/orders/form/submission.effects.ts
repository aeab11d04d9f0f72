import type { Effect } from '@veltra/framework/effects'
import { toCome } from '@veltra/framework/toCome'

export const createOrderEffects: readonly Effect[] = toCome('Sending an order', [])
