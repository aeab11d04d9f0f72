/*
 * Turns the security actions into requests and their answers into actions for the store. Most
 * effects here give createLoadingStateEpic a request, a handler for its answer and one for its
 * failure. Removing the current device announces the sign-out before the request, then either logs
 * out or takes the announcement back. Revoked devices are also remembered in removedDevices, which
 * every read of the list consults. After a confirmed factor the account settings are read at once,
 * after one second and again at SETTLED_AFTER_MS, since the repeating timer starts at 1000 and
 * adds the rest.
 */
import i18next from 'i18next'
import { filter, map, mergeMap, take, takeUntil, timer } from 'rxjs'
import { API_AUTH_CONNECTION_ERROR, getApiErrorCode, translateApiErrorCode } from '@veltra/api/errorCodes'
import { parseApiError } from '@veltra/api/errorCodes/parseApiError'
import { listApprovedDevices, revokeAllDevices, revokeDevice } from '@veltra/api/operations/devices'
import {
  confirmAccountTfa,
  createAccountTfa,
  listTwoFactorConfigurations,
} from '@veltra/api/operations/secondFactors'
import { createStepUpToken } from '@veltra/api/operations/stepUp'
import { createSentSettings, SETTLED_AFTER_MS } from '@veltra/api/sentSettings'
import { whenSettled } from '@veltra/api/whenSettled'
import { logout, setLoggingOut } from '@veltra/authentication/authActions'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import type { Action } from '@veltra/framework/createAction'
import { ofType, type Effect } from '@veltra/framework/effects'
import { markLoadingFailed } from '@veltra/framework/loading'
import { sessionChange$ } from '@veltra/framework/session'
import type { RootState } from '@veltra/framework/state'
import { loadAccountSettings } from '@veltra/user-account/actions'
import { addFactor } from '../two-factor/changeFactors'
import { STEP_UP_REQUIRED } from '../two-factor/useSecretMutation'
import * as actions from './actions'
import { approvedDevicesSelector, currentDeviceIdSelector, validStepUpDataSelector } from './selectors'

/**
 * Kept as one object so that createSecurityEffects can be given other functions of the same shape,
 * as the tests do.
 */
const REQUESTS = {
  confirmAccountTfa,
  createAccountTfa,
  createStepUpToken,
  listApprovedDevices,
  listTwoFactorConfigurations,
  revokeAllDevices,
  revokeDevice,
}

/** Until then the user can neither sign out nor go on as if they had. */
const REMOVAL_TIMEOUT_IN_MS = 20_000

/**
 * Undefined when the state holds no valid token; the request is then still made, with step_up left
 * undefined.
 */
const getStepUp = (state: RootState) => validStepUpDataSelector(state)?.token

/** From then on what the exchange refuses is no surprise to the user. */
const leaveIf = (isCurrent: boolean) => (isCurrent ? setLoggingOut(true) : undefined)

/** The account may have got its first second factor on another device: then the next try has to ask for it. */
const readIfProtected = (error: unknown) =>
  parseApiError(error).message === STEP_UP_REQUIRED ? [loadAccountSettings()] : []

/**
 * Serves both removals. It sends setLoggingOut(false) whichever device was meant, which takes back
 * what leaveIf may have announced before the request.
 */
const showFailedRemoval = (error: unknown, { type }: Action) => {
  ToastService.show({
    title: i18next.t('Shared.error'),
    text: translateApiErrorCode(getApiErrorCode(error)),
    tone: 'negative',
    about: type,
  })
  // A device whose answer got lost may be gone all the same.
  return [setLoggingOut(false), actions.loadApprovedDevices()]
}

/** The account's settings may tell of a new factor only after a while, and the set-up of a first one waits for them. */
const loadSettingsAgain$: Effect = action$ =>
  action$.pipe(
    ofType(actions.setConfirmTfaSuccessful),
    filter(({ payload }) => !!payload.successful),
    mergeMap(() => timer(1000, SETTLED_AFTER_MS - 1000).pipe(take(2), takeUntil(sessionChange$))),
    map(() => loadAccountSettings()),
  )

/**
 * showFailedRemoval already reads the list right after a failure. These types pick the failures
 * after which loadDevicesAfterFailure$ reads it once more.
 */
const REMOVALS: readonly string[] = [actions.removeDevice.type, actions.removeAllDevices.type]

/** A device whose answer got lost may be gone, and the list tells so later. */
const loadDevicesAfterFailure$: Effect = action$ =>
  action$.pipe(
    ofType(markLoadingFailed),
    filter(({ payload }) => REMOVALS.includes(payload.type)),
    whenSettled(),
    map(() => actions.loadApprovedDevices()),
  )

/**
 * Has the ids of revoked devices as keys, so that the list can be filtered by a plain lookup.
 */
const removedDevices = createSentSettings<Readonly<Record<string, true>>>(undefined, 'removedDevices')

/**
 * Devices with the ids a and b become { a: true, b: true }.
 */
const keepRemoved = (devices: readonly { id: string }[]) =>
  removedDevices.keep(Object.fromEntries(devices.map(({ id }) => [id, true])))

/**
 * The API is a parameter and the state comes with each action, so nothing in the list is tied to
 * the real requests or to one store.
 */
export const createSecurityEffects = (api: typeof REQUESTS): readonly Effect[] => [
  loadSettingsAgain$,
  loadDevicesAfterFailure$,

  createLoadingStateEpic(
    actions.createTfa,
    ({ payload: { method, tfaId } }, state) =>
      api.createAccountTfa({ path: { id: tfaId }, payload: { auth: method, step_up: getStepUp(state) } }),
    ({ data }) => actions.setCreateTfaChallenge(data.result),
    {
      // Unlike a failed confirmation, this sets a message without an error code. The settings are
      // read again only if the message is STEP_UP_REQUIRED; otherwise readIfProtected adds
      // nothing.
      onCatchError: error => [
        actions.setSecurityError(parseApiError(error).message),
        ...readIfProtected(error),
      ],
      // A set-up that was left gets no secret any more.
      cancelStream: action$ =>
        action$.pipe(
          ofType(actions.setCreateTfaChallenge),
          filter(({ payload }) => !payload.challenge),
        ),
    },
  ),

  createLoadingStateEpic(
    actions.confirmTfa,
    ({ payload: { code } }, state) =>
      addFactor(
        () => api.confirmAccountTfa({ path: { id: 'main' }, payload: { code, step_up: getStepUp(state) } }),
        api.listTwoFactorConfigurations,
      ),
    () => [actions.setConfirmTfaSuccessful(true), actions.setSecurityError(), loadAccountSettings()],
    {
      whileRunning: 'ignore',
      // Calling setConfirmTfaSuccessful without an argument clears a success left from an earlier
      // try. loadSettingsAgain$ filters that action out, so a failure starts no repeated reads of
      // the settings.
      onCatchError: error => [
        actions.setSecurityError(
          parseApiError(error).message,
          getApiErrorCode(error, { defaultErrorCode: API_AUTH_CONNECTION_ERROR }),
        ),
        actions.setConfirmTfaSuccessful(),
        ...readIfProtected(error),
      ],
    },
  ),

  createLoadingStateEpic(
    actions.loadApprovedDevices,
    async (_action, _state, signal) => {
      // Begun before the request and applied after the answer, so the two calls enclose the whole
      // read. Keep them on either side of the await.
      const correct = removedDevices.beginRead()
      const { result } = (await api.listApprovedDevices({ options: { signal } })).data
      const removed = correct({})
      // If a and b are listed and removed is { a: true }, only b is left. Without a result this
      // gives undefined, the next handler dispatches nothing, and the list in the store stays as
      // it was.
      return result && { ...result, devices: result.devices.filter(({ id }) => !removed[id]) }
    },
    devices => devices && actions.setApprovedDevices(devices),
  ),

  createLoadingStateEpic(
    actions.removeDevice,
    ({ payload: { id } }) => api.revokeDevice({ path: { id } }),
    (_answer, { payload: { id, currentId } }) => {
      // Remembered before the actions go out, so that a list which still names the device can't
      // bring it back.
      keepRemoved([{ id }])
      return [...(id === currentId ? [logout()] : []), actions.deleteApprovedDevice(id)]
    },
    // A device that is gone has to leave the list, however soon the next one is disconnected.
    {
      allowConcurrentExecution: true,
      timeout: REMOVAL_TIMEOUT_IN_MS,
      // For any other device leaveIf gives undefined, and no sign-out is announced.
      onBeforeAsyncAction: ({ payload: { id, currentId } }) => leaveIf(id === currentId),
      onCatchError: showFailedRemoval,
    },
  ),

  createLoadingStateEpic(
    actions.createStepUpToken,
    ({ payload: { scope, params } }) => api.createStepUpToken({ path: { scope }, payload: params }),
    ({ data }) => actions.setStepUpData(data.result),
    {
      // Clears the error of the previous try, so that it doesn't show while the new one is
      // running.
      onBeforeAsyncAction: () => actions.setStepUpError(),
      // A refusal also drops the token held so far. getStepUp then finds none, and later requests
      // go out without it.
      onCatchError: error => [actions.setStepUpError(getApiErrorCode(error)), actions.setStepUpData()],
    },
  ),

  createLoadingStateEpic(
    actions.removeAllDevices,
    ({ payload: { isCurrentIncluded } }) =>
      api.revokeAllDevices({ query: { include_current: isCurrentIncluded } }),
    (_answer, { payload: { isCurrentIncluded } }, state) => {
      // Reads the list while it is still full: deleteAllApprovedDevices, returned below, is what
      // empties it. With at 100, at 200 and at 300 in the list and at 300 current, the first two
      // are remembered. The current device is left out even when it was revoked too.
      const current = currentDeviceIdSelector(state)
      keepRemoved(approvedDevicesSelector(state).filter(({ id }) => id !== current))
      return [...(isCurrentIncluded ? [logout()] : []), actions.deleteAllApprovedDevices(isCurrentIncluded)]
    },
    {
      timeout: REMOVAL_TIMEOUT_IN_MS,
      onBeforeAsyncAction: ({ payload }) => leaveIf(payload.isCurrentIncluded),
      onCatchError: showFailedRemoval,
    },
  ),
]

/**
 * The effects bound to the real requests; importing them sends nothing, as requests start with
 * actions.
 */
export const securityEffects = createSecurityEffects(REQUESTS)
