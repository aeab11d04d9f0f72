import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import type { Effect } from '@veltra/framework/effects'
import { loadUserSession, setIsAuthLoading } from './zimAuth'

/** Nobody can be signed in yet, so there is no stored session to restore. */
const restoreSession$ = createLoadingStateEpic(
  loadUserSession,
  () => undefined,
  () => undefined,
  { onBeforeAsyncAction: () => setIsAuthLoading(true) },
)

export const authEffects: readonly Effect[] = [restoreSession$]
