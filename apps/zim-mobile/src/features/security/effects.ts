import type { Effect } from '@veltra/framework/effects'

export const securityEffects: readonly Effect[] = []
