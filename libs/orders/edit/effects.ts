import type { Effect } from '@veltra/framework/effects'
import { toCome } from '@veltra/framework/toCome'

export const editOrderEffects: readonly Effect[] = toCome('Sending the edit of an order', [])
