import type { ComponentType } from 'react'
import { toCome } from '@veltra/framework/toCome'

/** Tools that only builds for testers have. */
export const DeveloperSection = toCome('The tools of developers', () => null)

/** What the app knows about itself and the user. */
export const DebugValuesSection: ComponentType<{ showDebugValues: boolean }> = toCome(
  'The debug values',
  () => null,
)
