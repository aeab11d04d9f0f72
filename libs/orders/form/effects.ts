import type { Effect } from '@veltra/framework/effects'
import { updateOrderValuesEffects } from './linkage.effects'
import { createOrderEffects } from './submission.effects'
import { validateOrderEffects } from './validation.effects'

export const spotCreateOrderEffects: readonly Effect[] = [
  ...createOrderEffects,
  ...validateOrderEffects,
  ...updateOrderValuesEffects,
]
