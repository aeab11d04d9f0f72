import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { loadUserSession, setIsAuthLoading } from '@veltra/authentication/zimAuth'

/** Nobody can be signed in yet, so there is no stored session to restore. */
export const restoreSession$ = createLoadingStateEpic(
  loadUserSession,
  () => undefined,
  () => undefined,
  { onBeforeAsyncAction: () => setIsAuthLoading(true) },
)
