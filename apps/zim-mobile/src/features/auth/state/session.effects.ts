import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { toCome } from '@veltra/framework/toCome'
import { loadUserSession, setIsAuthLoading } from '@veltra/authentication/zimAuth'

/** Brings the stored session back. */
export const restoreSession$ = createLoadingStateEpic(
  loadUserSession,
  toCome('The stored session, restored', () => undefined),
  () => undefined,
  { onBeforeAsyncAction: () => setIsAuthLoading(true) },
)
