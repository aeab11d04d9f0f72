import type { Effect } from '@veltra/framework/effects'

export const dynamicContentEffects: readonly Effect[] = []
