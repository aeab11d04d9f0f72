import type { Effect } from '@veltra/framework/effects'

export const errorEffects: readonly Effect[] = []
