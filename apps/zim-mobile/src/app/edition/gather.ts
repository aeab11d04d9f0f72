import type { Feature, ShellStack } from '@veltra/navigation/Feature'
import * as features from '../features'

export const FEATURES: readonly Feature[] = Object.values(features)

/** The screens that features add to one of the app's own stacks. */
export const gatherScreens = (stack: ShellStack) => FEATURES.flatMap(({ screens }) => screens?.[stack] ?? [])

export const gatherEffects = async () => {
  const loaded = await Promise.all(FEATURES.map(({ effects }) => effects?.()))
  return loaded.flatMap(module => module?.effects ?? [])
}
