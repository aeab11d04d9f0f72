import type { Action } from '@veltra/framework/createAction'
import type { RootState } from '@veltra/framework/state'
import { isAuthenticatedSelector, logout, setAuthenticated, setCsrfAuth } from './auth'

const getSignIn = (action: Action) =>
  action.type === setAuthenticated.type ? (action as ReturnType<typeof setAuthenticated>).payload : undefined

/** Whether the action ends a user's session, or puts another user's in its place. Nothing of the user may remain then. */
export const endsSession = (action: Action, { auth }: RootState) => {
  if (action.type === logout.type) return true
  const signIn = getSignIn(action)
  if (!signIn?.authenticated) return !!signIn
  return auth.authenticated && signIn.fdtId !== auth.fdtId
}

/** Whether with the action somebody is signed in who wasn't before: with credentials, or by the stored session. */
const beginsSession = (action: Action, state: RootState) => {
  if (action.type === setCsrfAuth.type) return !state.auth.checkedAuth && !state.auth.csrfAuth
  return !!getSignIn(action)?.authenticated && !isAuthenticatedSelector(state)
}

export const changesSession = (action: Action, state: RootState) =>
  endsSession(action, state) || beginsSession(action, state)
