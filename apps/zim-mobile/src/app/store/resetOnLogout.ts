import type { Reducer } from 'redux'
import { logout, setAuthenticated } from '@veltra/authentication/auth'
import { endsSession } from '@veltra/authentication/sessionChange'
import type { Action } from '@veltra/framework/createAction'
import { resetSlice } from '@veltra/framework/persist'
import { signOut } from '@veltra/framework/signOut'
import type { RootState } from '@veltra/framework/state'

const KEPT_ON_LOGOUT = new Set([
  'appShared',
  'loading',
  'auth',
  'userAccount',
  'notifications',
  'inAppSupport',
  'assets',
  'webSocket',
  'zimAuth',
  'app',
  'branch',
  'assetPairDetails',
  'assetsList',
  'api',
  'user',
  'marketsSearch',
  'zimNotifications',
  'homeFilters',
])

const resetAccountData = (state: RootState): RootState => {
  const slices = Object.entries(state).map(([key, slice]: [string, object]) => [
    key,
    KEPT_ON_LOGOUT.has(key) ? slice : resetSlice(slice),
  ])
  return Object.fromEntries(slices) as RootState
}

/**
 * On these actions the kept slices let go of the user, and not every end of a session brings them all. After a logout the
 * user still counts as signed in until the exchange has answered.
 */
const getFarewell = ({ type }: Action): readonly Action[] =>
  type === logout.type ? [signOut('Invalid')] : [signOut('Invalid'), logout(), setAuthenticated(false)]

/**
 * However a session ends, nothing of the user remains but favourites, currency and language, in the same step in which the
 * others see the end.
 */
export const resetOnLogout =
  (reducer: Reducer<RootState, Action>): Reducer<RootState, Action> =>
  (state, action) =>
    reducer(
      state && endsSession(action, state)
        ? getFarewell(action).reduce(reducer, resetAccountData(state))
        : state,
      action,
    )
