/*
 * Turns the actions of the user's account into requests to the exchange and the answers into
 * further actions. Most of it is a row of createLoadingStateEpic calls: an action starts a
 * request, and its answer is mapped to the action that stores it. A changed profile takes a longer
 * way: what was sent is kept in sentProfile, the profile is loaded again, and that answer passes
 * through the kept changes before it is stored. A stored profile also starts the loading of the
 * margin declaration. The requests come in as a client and the clock as a scheduler, so both can
 * be replaced.
 */
import { isEqual } from 'es-toolkit/predicate'
import { distinctUntilChanged, filter, ignoreElements, map, take, tap, type SchedulerLike } from 'rxjs'
import { getApiErrorCode } from '@veltra/api/errorCodes'
import { moneyUser$ } from '@veltra/api/moneyNotes'
import * as account from '@veltra/api/operations/account'
import type { AccountProfile } from '@veltra/api/operations/accountRecords'
import { getBaselRiskWithFallback } from '@veltra/api/operations/baselRisk'
import { getUserPairs } from '@veltra/api/operations/markets'
import { createTfaChallenge } from '@veltra/api/operations/secondFactors'
import { openZendeskRequest } from '@veltra/api/operations/zendesk'
import { saveSetting } from '@veltra/api/saveSetting'
import { createSentSettings } from '@veltra/api/sentSettings'
import { whenSettled } from '@veltra/api/whenSettled'
import { getCountryCodeForBaselRisk } from '@veltra/app-shared/intl/countries/countryCodes'
import { getStateCodeFromId, getStateCodeFromName } from '@veltra/app-shared/utils/usStates'
import { filterSignOutAction, isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { Action } from '@veltra/framework/createAction'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type Effect } from '@veltra/framework/effects'
import { createExponentialBackoffRetryTimer } from '@veltra/framework/retryTimer'
import type { RootState } from '@veltra/framework/state'
import * as actions from './actions'
import { createClosureEffect } from './closure/effects'
import { accountProfileCountrySelector, accountProfileProvinceSelector, userHashSelector } from './identity'
import { loadMarginEligibilityDeclaration } from './marginEligibility/actions'
import { createMarginEligibilityEffects } from './marginEligibility/effects'
import { createAcknowledgementEffect } from './preferences/acknowledgements.effects'
import { getAccountPreferencesTyped, updatePreferences } from './preferences/sentPreferences'
import { reportFailure } from './reportFailure'
import { tradeVolumeEffects } from './tradeVolume/effects'

/**
 * The type of the client that createUserAccountEffects takes is read off this object, so a request
 * that an effect is to call has to be listed here. The account operations are spread first, and a
 * name listed after them wins over one of the same name.
 */
const requests = {
  ...account,
  createTfaChallenge,
  getAccountPreferencesTyped,
  getBaselRiskWithFallback,
  getUserPairs,
  openZendeskRequest,
  updatePreferences,
}

/**
 * Shared by the requests that make sense for a signed-in user alone: the filter asks for one at
 * the start, and signing out cancels what is still running. An effect that sets its own filter
 * after spreading this replaces the check and has to repeat it.
 */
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

/** Names and addresses are kept nowhere on the device, but for a while that they were changed. */
const sentProfile = createSentSettings<AccountProfile>()
/**
 * Holds a mere flag and none of the changed values, which go to sentProfile. Reading it over an
 * empty object, as loadProfileAgain$ does, gives isRecent just when a change is still being kept.
 */
const profileChange = createSentSettings<{ isRecent?: true }>(undefined, 'profileChange')

/** What a start reads right after a change may be the profile of before. */
const loadProfileAgain$: Effect = action$ =>
  action$.pipe(
    ofType(actions.setAccountProfile),
    take(1),
    filter(() => !!profileChange.beginRead()({}).isRecent),
    whenSettled(),
    map(() => actions.loadAccountProfile()),
  )

/** Requests that move money are noted by their user, who may sign out before their end is known. */
const tellMoneyUser$: Effect = (_action$, state$) =>
  state$.pipe(
    map(userHashSelector),
    distinctUntilChanged(),
    tap(hash => moneyUser$.next(hash)),
    ignoreElements(),
  )

/** A province is sent by its id alone. */
const toProfile = ({ province, ...changes }: AccountProfile): AccountProfile => ({
  ...changes,
  ...((province || changes.country) && {
    province: province && { id: province as unknown as string, name: '' },
  }),
})

/** Loads and changes what the exchange knows of the user. */
export const createUserAccountEffects = (
  client: typeof requests,
  scheduler?: SchedulerLike,
): readonly Effect[] => [
  createLoadingStateEpic(
    actions.loadAccountSettings,
    (_action, _state, signal) => client.readSettings({ options: { signal } }),
    ({ data }) => actions.setAccountSettings(data.result),
    { ...UNTIL_THERE, onEachError: reportFailure, scheduler },
  ),

  createLoadingStateEpic(
    actions.loadAccountProfile,
    async (_action, _state, signal) => {
      // The read is begun before the request goes out, and the function it returns is laid over
      // the answer afterwards. Keep beginRead ahead of the await, so that the start of the read is
      // marked before the exchange can answer.
      const correct = sentProfile.beginRead()
      return correct((await client.readProfile({ options: { signal } })).data.result)
    },
    profile => [actions.setAccountProfile(profile), loadMarginEligibilityDeclaration()],
    { ...UNTIL_THERE, onEachError: reportFailure, scheduler },
  ),

  loadProfileAgain$,
  tellMoneyUser$,

  createLoadingStateEpic(
    actions.updateAccountProfile,
    ({ payload }, _state, signal) =>
      client.updateProfile({ payload: payload.accountProfileUpdates, options: { signal } }),
    (_answer, { payload }) => {
      // toProfile gives the sent changes the shape of a loaded profile. A new country with
      // province "US-CA" becomes a province with that id and a blank name; a new country without a
      // province carries province as undefined, so it is named as gone; a change of neither leaves
      // the key out altogether.
      sentProfile.keep(toProfile(payload.accountProfileUpdates))
      // The sign that loadProfileAgain$ looks for when the first profile of a start arrives.
      profileChange.keep({ isRecent: true })
      // The caller's own actions go first. The error action without an argument then clears what
      // an earlier try left, and the load comes last, after the change has been kept above, so its
      // answer can be corrected.
      return [
        ...payload.onSuccessActions,
        actions.setAccountProfileUpdateError(),
        actions.loadAccountProfile(),
      ]
    },
    {
      ...OF_THE_USER,
      timeout: 20_000,
      retries: 3,
      retryDelay: 500,
      onCatchError: error => actions.setAccountProfileUpdateError(getApiErrorCode(error)),
      scheduler,
    },
  ),

  createLoadingStateEpic(
    actions.loadAccountPreferences,
    async ({ payload: { keys } }) => {
      // With the keys a and b and an answer that holds just a, the result still has both, b being
      // undefined. The reducer can thus tell that b was looked up.
      const preferences = await client.getAccountPreferencesTyped(keys)
      // What was asked for and isn't there differs from what nobody asked for.
      return Object.fromEntries(keys.map(key => [key, preferences[key]]))
    },
    preferences => actions.setAccountPreferences(preferences),
    { ...UNTIL_THERE, scheduler },
  ),

  // Whatever became of the write, the preferences are then read again.
  createLoadingStateEpic(
    actions.updateAccountPreferences,
    ({ payload: { accountPreferences } }, state, signal) => {
      // This effect has no filter, so an update by nobody gets this far. Throwing makes it a
      // failure that onCatchError answers with the caller's failCallback, where a filter would
      // drop it without a word.
      if (!isAuthenticatedSelector(state)) throw new Error('Nobody is signed in')
      return saveSetting({
        send: () => client.updatePreferences({ payload: accountPreferences, options: { signal } }),
        // The write counts as saved if laying the sent values over the stored ones changes
        // nothing. Sent { a: 1 } over stored { a: 1 } is equal; over stored { a: 2 } it is not.
        // Just the sent keys are read back, and the comparison goes deep, so nested values count
        // too.
        isSaved: async () => {
          const keys = Object.keys(accountPreferences) as actions.PreferenceKey[]
          const stored = await client.getAccountPreferencesTyped(keys)
          return isEqual({ ...stored, ...accountPreferences }, stored)
        },
        scheduler,
      })
    },
    (_answer, { payload }) => actions.keepAccountPreferences(payload.accountPreferences),
    {
      cancelStream: filterSignOutAction,
      whileRunning: 'queue',
      // The caller's preferenceNotSaved is made anew with the code of this error, which the caller
      // could not know beforehand. Other actions pass unchanged, and without a failCallback there
      // is nothing to send.
      onCatchError: (error, { payload }) =>
        payload.failCallback?.map(action =>
          action.type === actions.preferenceNotSaved.type
            ? actions.preferenceNotSaved(getApiErrorCode(error))
            : action,
        ),
      // Comes after a failed write as well, so this action is no proof that the values were
      // stored. keepAccountPreferences is the one sent on success alone.
      onAfterAsyncAction: ({ payload }) =>
        actions.updateAccountPreferencesSuccess(payload.accountPreferences),
      scheduler,
    },
  ),

  createAcknowledgementEffect(client, scheduler),

  createLoadingStateEpic(
    actions.loadAccountAvailablePairs,
    (_action, _state, signal) => client.getUserPairs({ options: { signal } }),
    ({ data }) => {
      // Both conditions are needed: a pair may be enabled for the user and still be delisted, and
      // is then left out.
      const offered = data.result.filter(pair => pair.enabled_for_user && pair.status !== 'delisted')
      return actions.setAccountAvailablePairs(offered.map(({ name }) => name))
    },
    { ...UNTIL_THERE, scheduler },
  ),

  createLoadingStateEpic(
    actions.loadAccountBaselRisk,
    (_action, state) => {
      // The filter below has made sure of a country, so the fallback serves a country for which no
      // code is found.
      const country = getCountryCodeForBaselRisk(accountProfileCountrySelector(state)) ?? ''
      // A profile may lack a province; the empty object then leaves both id and name undefined.
      const { id, name } = accountProfileProvinceSelector(state) ?? {}
      // The name is tried first. The id decides when the name gives null or undefined.
      return client.getBaselRiskWithFallback(country, getStateCodeFromName(name) ?? getStateCodeFromId(id))
    },
    ({ code }) => actions.setAccountBaselRisk(code),
    {
      ...UNTIL_THERE,
      // Replaces the filter that UNTIL_THERE brings, hence the repeated check for a signed-in
      // user. Asked for before the profile has a country, the load does not start, so it has to be
      // asked for again later.
      filter: (_action, state) => isAuthenticatedSelector(state) && !!accountProfileCountrySelector(state),
      scheduler,
    },
  ),

  createClosureEffect(client, scheduler),

  createLoadingStateEpic(
    actions.loadTfaChallenge,
    ({ payload: { tfaId, feature } }, _state, signal) =>
      client.createTfaChallenge({
        path: { id: tfaId },
        options: { signal },
        config: { segmentation: { feature } },
      }),
    ({ data }, { payload }) => actions.setTfaChallenge(payload.tfaId, data.result),
    { ...OF_THE_USER, retries: 10, retryDelay: 1000, scheduler },
  ),

  ...createMarginEligibilityEffects(client),
]

/**
 * The trade volume effects are added here and not in createUserAccountEffects, so whoever calls
 * that with another client does not get them.
 */
export const userAccountEffects: readonly Effect[] = [
  ...createUserAccountEffects(requests),
  ...tradeVolumeEffects,
]
