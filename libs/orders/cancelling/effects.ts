import type { Effect } from '@veltra/framework/effects'
import { toCome } from '@veltra/framework/toCome'
import { orderFormPairEffects } from '../form/pair.effects'

const cancelEffects: readonly Effect[] = toCome('Cancelling orders', [])

export const ordersEffects: readonly Effect[] = [...cancelEffects, ...orderFormPairEffects]
