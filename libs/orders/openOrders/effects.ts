import type { Effect } from '@veltra/framework/effects'
import { toCome } from '@veltra/framework/toCome'

export const openOrdersEffects: readonly Effect[] = toCome('Following the open orders', [])
