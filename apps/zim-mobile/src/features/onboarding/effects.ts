import type { Effect } from '@veltra/framework/effects'

export const ftueEffects: readonly Effect[] = []
