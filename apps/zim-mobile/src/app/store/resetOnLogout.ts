import type { Reducer } from 'redux'
import type { Action } from '@veltra/framework/createAction'
import { resetSlice } from '@veltra/framework/persist'
import type { RootState } from '@veltra/framework/state'

const LOGOUT = 'AUTH/LOGOUT'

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

/** A logout starts every slice anew that belongs to the account, in the same step in which the others see it. */
export const resetOnLogout =
  (reducer: Reducer<RootState, Action>): Reducer<RootState, Action> =>
  (state, action) =>
    reducer(state && action.type === LOGOUT ? resetAccountData(state) : state, action)
