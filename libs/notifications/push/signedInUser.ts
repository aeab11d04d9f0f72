import { isAuthenticatedSelector, signedOutSelector } from '@veltra/authentication/auth'
import type { RootState } from '@veltra/framework/state'
import { userAccountRehydratedSelector, userHashSelector } from '@veltra/user-account/identity'

/** Names the user; null when nobody is signed in, undefined as long as neither is certain. */
export const signedInUserSelector = (state: RootState): string | null | undefined => {
  if (!userAccountRehydratedSelector(state)) return undefined
  if (signedOutSelector(state)) return null
  return isAuthenticatedSelector(state) ? userHashSelector(state) || undefined : undefined
}
