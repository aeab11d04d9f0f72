import type { Effect } from '@veltra/framework/effects'

export const earnEffects: readonly Effect[] = []
