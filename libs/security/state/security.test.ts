/*
 * Runs the security effects, reducer and selectors together against a real store and a mocked API.
 * Each test prepares the store through start, sends actions to the effects and then looks at the
 * answers, the requests or the resulting state. The action under test goes to the effects alone,
 * and their answers go to the store alone. So no effect reacts to another's answer, and a reducer
 * case for a requesting action has to be tested by dispatching to the store directly.
 */
import { expect, it, vi } from 'vitest'
import { API_CONNECTION_ERROR, API_GENERAL_BAD_REQUEST } from '@veltra/api/errorCodes'
import { VwebRequestError } from '@veltra/api/runtime/VwebRequestError'
import { i18NextService } from '@veltra/app-shared/intl/i18NextService'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import type { Action } from '@veltra/framework/createAction'
import { loadAccountSettings } from '@veltra/user-account/actions'
import { createClock, runEffect } from '@veltra/testing/runEffect'
import { startStore } from '@veltra/testing/startStore'
import { logout, setLoggingOut } from '@veltra/authentication/authActions'
import { signOut } from '@veltra/framework/signOut'
import { STEP_UP_REQUIRED } from '../two-factor/useSecretMutation'
import * as actions from './actions'
import { createSecurityEffects } from './effects'
import { devicesByLastLoginSelector, validStepUpDataSelector } from './selectors'

/**
 * The envelope that the effects unwrap as data.result.
 */
const reply = (result: unknown) => ({ data: { result } })

/**
 * Every request succeeds unless a test overrides it. DEVICES is declared further down, which works
 * because it is read only when the mock is called.
 */
const createApi = () => ({
  confirmAccountTfa: vi.fn(async () => reply(true)),
  createAccountTfa: vi.fn(async () => reply({ type: 'webauthn' })),
  createStepUpToken: vi.fn(async () => reply({ token: 'new' })),
  listApprovedDevices: vi.fn(async () => reply({ devices: DEVICES })),
  listTwoFactorConfigurations: vi.fn(async () => reply({ main: [] })),
  revokeAllDevices: vi.fn(async () => reply(true)),
  revokeDevice: vi.fn(async () => reply(true)),
})

/**
 * Deliberately out of order, so that sorting by last login shows. The ids carry the time: at 100,
 * at 300, at 200.
 */
const DEVICES = [100, 300, 200].map(last_login => ({ id: `at ${last_login}`, last_login }) as never)
const devicesLoaded = actions.setApprovedDevices({ current_id: 'at 300', devices: DEVICES })

/**
 * The given actions reach the store before the effects are started, so the effects are handed a
 * state that already contains them.
 */
const start = (...before: Action[]) => {
  const { store } = startStore()
  before.forEach(action => store.dispatch(action))
  const api = createApi()
  const running = createSecurityEffects(api as never).map(effect => runEffect(effect, store.getState()))
  return {
    api,
    store,
    /** What the effects dispatch beside the marks of loading; all of it reaches the store. */
    dispatch: async (action: Action) => {
      running.forEach(({ send }) => send(action))
      // The mocks answer through promises, so the answers can be gathered only after this wait.
      await createClock().pass()
      // splice(0) empties each effect's list, so that a second dispatch in the same test returns
      // only its own answers.
      const answers = running.flatMap(effect => effect.answers.splice(0))
      answers.forEach(answer => store.dispatch(answer))
      // The loading marks have been dispatched to the store above; they are left out only of what
      // the tests compare.
      return answers.filter(({ type }) => !type.startsWith('LOADING'))
    },
    getSecurity: () => store.getState().security,
  }
}

// The expiry is in seconds: 60 makes a token that is good for another minute, -1 one that ended a
// second ago and must not be sent.
it.each([
  ['with a token that is good', 60, 'T'],
  ['without one that has expired', -1, undefined],
])('confirms a new second factor %s', async (_title, seconds, step_up) => {
  const { api, dispatch } = start(actions.setStepUpData({ token: 'T', expires: Date.now() / 1000 + seconds }))
  const answers = await dispatch(actions.confirmTfa('123456'))
  expect(api.confirmAccountTfa).toHaveBeenCalledWith({
    path: { id: 'main' },
    payload: { code: '123456', step_up },
  })
  // The order counts in this comparison. The repeated reads of the settings don't show up, because
  // the success goes to the store and not back to loadSettingsAgain$.
  expect(answers).toEqual([
    actions.setConfirmTfaSuccessful(true),
    actions.setSecurityError(),
    loadAccountSettings(),
  ])
})

it('tells why a confirmation failed, and takes back that the last one succeeded', async () => {
  // Starts from a success, as otherwise the undefined expected below would prove nothing.
  const { api, dispatch, getSecurity } = start(actions.setConfirmTfaSuccessful(true))
  const response = Response.json({}, { status: 400 })
  api.confirmAccountTfa.mockRejectedValue(new VwebRequestError('Refused', { response }))
  await dispatch(actions.confirmTfa('123456'))
  expect(getSecurity()).toMatchObject({
    securityError: { message: 'Refused', errorCode: API_GENERAL_BAD_REQUEST },
    confirmTfaSuccessful: undefined,
  })
})

it('learns that the account got a second factor elsewhere when a set-up is refused for want of it', async () => {
  const { api, dispatch } = start()
  const response = Response.json({}, { status: 400 })
  api.createAccountTfa.mockRejectedValue(new VwebRequestError(STEP_UP_REQUIRED, { response }))
  // Looks for this one action among the answers, since the refusal also sets an error.
  expect(await dispatch(actions.createTfa('google_auth_totp', 'main'))).toContainEqual(loadAccountSettings())
})

it('makes no second factor from what an earlier set-up was given', () => {
  const { store, getSecurity } = start(actions.setCreateTfaChallenge({ type: 'webauthn' } as never))
  // Goes to the store directly, because it is the reducer that clears the challenge, before any
  // request is answered.
  store.dispatch(actions.createTfa('webauthn', 'main'))
  expect(getSecurity().createTfaChallenge).toBeUndefined()
})

it('drops the last token when a new one is refused', async () => {
  const { api, dispatch, store, getSecurity } = start(actions.setStepUpData({ token: 'old' }))
  // Rejects once only, so the second try below gets the default answer with the token new.
  api.createStepUpToken.mockRejectedValueOnce(new Error('Refused'))
  await dispatch(actions.createStepUpToken('two-factor', { otp: '000000' }))
  expect(validStepUpDataSelector(store.getState())).toBeUndefined()
  // An error without a response counts as a failed connection, whatever its message says.
  expect(getSecurity().stepUpError).toBe(API_CONNECTION_ERROR)

  await dispatch(actions.createStepUpToken('two-factor', { otp: '123456' }))
  // The error is gone because each try clears it before its request.
  expect(getSecurity()).toMatchObject({ stepUpData: { token: 'new' }, stepUpError: undefined })
})

it('signs out with the device that the app runs on, and with no other', async () => {
  const { dispatch, store, getSecurity } = start(devicesLoaded)
  expect(devicesByLastLoginSelector(store.getState()).map(({ id }) => id)).toEqual([
    'at 300',
    'at 200',
    'at 100',
  ])
  // The comparison covers the whole list of answers, so it also proves that neither setLoggingOut
  // nor logout was sent.
  expect(await dispatch(actions.removeDevice('at 100', 'at 300'))).toEqual([
    actions.deleteApprovedDevice('at 100'),
  ])
  expect(await dispatch(actions.removeAllDevices(false))).toEqual([actions.deleteAllApprovedDevices(false)])
  // Here at 100 went with the first removal and at 200 with the second; the current device stays.
  expect(getSecurity().approvedDevices.map(({ id }) => id)).toEqual(['at 300'])
  // The announcement comes before the request. After the answer, logout precedes the deletion from
  // the list.
  expect(await dispatch(actions.removeDevice('at 300', 'at 300'))).toEqual([
    setLoggingOut(true),
    logout(),
    actions.deleteApprovedDevice('at 300'),
  ])
})

// Both rows remove the current device, so that the announced sign-out has to be taken back. In the
// first, the action names at 100 as current although the store says at 300: the effect goes by the
// ids in the action.
it.each([
  ['revokeDevice', actions.removeDevice('at 100', 'at 100')],
  ['revokeAllDevices', actions.removeAllDevices(true)],
] as const)('tells when %s got no answer, and shows which devices are left', async (request, removal) => {
  // The text of the toast is compared in English, so the translations have to be loaded first.
  await i18NextService.initialize('en-US')
  // Clears the calls of the row before, or the second row would count two toasts.
  const show = vi.spyOn(ToastService, 'show').mockClear()
  const { api, dispatch, getSecurity } = start(devicesLoaded)
  api[request].mockRejectedValue(new TypeError('Failed to fetch'))
  expect(await dispatch(removal)).toEqual([
    setLoggingOut(true),
    setLoggingOut(false),
    actions.loadApprovedDevices(),
  ])
  expect(show).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({
      text: expect.stringMatching(/^We couldn’t reach the exchange/),
      tone: 'negative',
    }),
  )
  // The reload was only dispatched to the store and made no request, so the list is unchanged: a
  // failed removal by itself deletes nothing.
  expect(getSecurity().approvedDevices).toEqual(DEVICES)
})

it('keeps nothing for the next user', () => {
  const { store, getSecurity } = start()
  // Taken before anything is dispatched, to compare the state after signing out with a fresh one
  // rather than with a list of fields.
  const initial = getSecurity()
  const before = [devicesLoaded, actions.setStepUpData({ token: 'T' }), actions.setSecurityError('No')]
  before.forEach(action => store.dispatch(action))
  store.dispatch(signOut('Valid'))
  expect(getSecurity()).toEqual(initial)
})
