import {
  createUserDeclaration,
  getUserDeclaration,
  readProfile,
  readSettings,
} from '@veltra/api/operations/account'
import { getUserPairs } from '@veltra/api/operations/markets'
import { getAccountPreferencesTyped, updatePreferences } from '@veltra/api/operations/preferences'
import { createTfaChallenge } from '@veltra/api/operations/secondFactors'
import { filterSignOutAction, isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { Action } from '@veltra/framework/createAction'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import type { Effect } from '@veltra/framework/effects'
import { createExponentialBackoffRetryTimer } from '@veltra/framework/retryTimer'
import type { RootState } from '@veltra/framework/state'
import * as actions from './actions'
import { createMarginEligibilityEffects } from './marginEligibility/effects'
import { tradeVolumeEffects } from './tradeVolume/effects'

const OF_THE_USER = {
  filter: (_action: Action, state: RootState) => isAuthenticatedSelector(state),
  cancelStream: filterSignOutAction,
}

/** Every screen of the user needs these, so nobody gives up. */
const UNTIL_THERE = {
  ...OF_THE_USER,
  timeout: 20_000,
  retries: Infinity,
  retryDelay: createExponentialBackoffRetryTimer({ base: 2, startingDelay: 5000, maxDelay: 60_000 }),
}

export const loadAccountSettings$ = createLoadingStateEpic(
  actions.loadAccountSettings,
  (_action, _state, signal) => readSettings({ options: { signal } }),
  ({ data }) => actions.setAccountSettings(data.result),
  UNTIL_THERE,
)

export const loadAccountProfile$ = createLoadingStateEpic(
  actions.loadAccountProfile,
  (_action, _state, signal) => readProfile({ options: { signal } }),
  ({ data }) => actions.setAccountProfile(data.result),
  UNTIL_THERE,
)

export const loadAccountPreferences$ = createLoadingStateEpic(
  actions.loadAccountPreferences,
  ({ payload }) => getAccountPreferencesTyped(payload.keys),
  preferences => actions.setAccountPreferences(preferences),
  UNTIL_THERE,
)

/** Whatever became of the write, the preferences are then read again. */
export const updateAccountPreferences$ = createLoadingStateEpic(
  actions.updateAccountPreferences,
  ({ payload }) => updatePreferences({ payload: payload.accountPreferences }),
  () => undefined,
  {
    ...OF_THE_USER,
    allowConcurrentExecution: true,
    onAfterAsyncAction: ({ payload }) => actions.updateAccountPreferencesSuccess(payload.accountPreferences),
  },
)

export const loadAccountAvailablePairs$ = createLoadingStateEpic(
  actions.loadAccountAvailablePairs,
  (_action, _state, signal) => getUserPairs({ options: { signal } }),
  ({ data }) => {
    const offered = data.result.filter(pair => pair.enabled_for_user && pair.status !== 'delisted')
    return actions.setAccountAvailablePairs(offered.map(({ name }) => name))
  },
  UNTIL_THERE,
)

export const loadTfaChallenge$ = createLoadingStateEpic(
  actions.loadTfaChallenge,
  ({ payload: { tfaId, feature } }, _state, signal) =>
    createTfaChallenge({ path: { id: tfaId }, options: { signal }, config: { segmentation: { feature } } }),
  ({ data }, { payload }) => actions.setTfaChallenge(payload.tfaId, data.result),
  { ...OF_THE_USER, retries: 10, retryDelay: 1000 },
)

export const userAccountEffects: readonly Effect[] = [
  loadAccountSettings$,
  loadAccountProfile$,
  loadAccountPreferences$,
  updateAccountPreferences$,
  loadAccountAvailablePairs$,
  loadTfaChallenge$,
  ...createMarginEligibilityEffects({ getUserDeclaration, createUserDeclaration }),
  ...tradeVolumeEffects,
]
