import { act } from '@testing-library/react'
import { useEffect } from 'react'
import { expect, it } from 'vitest'
import {
  API_AUTH_ACCOUNT_UNCONFIRMED,
  API_AUTH_CONNECTION_ERROR,
  API_AUTH_DEVICE_ERROR,
  API_AUTH_LOGIN_FAILED,
  API_AUTH_MANDATORY_DEVICE_APPROVAL,
  API_AUTH_MANDATORY_DEVICE_APPROVAL_ERROR,
} from '@veltra/api/errorCodes'
import {
  cancelLogin,
  login,
  setAuthError,
  setChangeTfaMethod,
  setLoggingIn,
  setTfaMethod,
} from '@veltra/authentication/auth'
import { VendorSessionContext } from '@veltra/authentication/telemetrics/useTelemetrics'
import type { Action } from '@veltra/framework/createAction'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { setCountry, setEmail } from '@veltra/onboarding/state/accountActions'
import { createAccountParamsSelector } from '@veltra/onboarding/state/accountSelectors'
import { emitTfaCancel } from '@veltra/security/two-factor/tfaEvents'
import { renderScreen } from '../../../testing'
import { useSignIn, type SignIn } from './useSignIn'

const openSignIn = (...actions: readonly Action[]) => {
  const result = {} as { current: SignIn }
  const Form = () => {
    const signIn = useSignIn()
    useEffect(() => {
      result.current = signIn
    })
    return null
  }
  const Screen = () => (
    <VendorSessionContext value={{ isReady: true, slid: 'S' }}>
      <Form />
    </VendorSessionContext>
  )
  return { result, ...renderScreen(Screen, ...actions) }
}

it('signs in with the session of the risk telemetry', () => {
  const { result, dispatched } = openSignIn()
  act(() => result.current.changeUsername('ada '))
  act(() => result.current.changePassword('hunter2'))
  act(() => result.current.signIn())
  expect(dispatched).toContainEqual(login('ada', 'hunter2', undefined, undefined, 'S'))
})

it.each([
  { error: API_AUTH_LOGIN_FAILED, stillAsks: true, authError: undefined },
  { error: API_AUTH_CONNECTION_ERROR, stillAsks: false, authError: { isGeneric: true } },
])('tells $error.value where the user can mend it', ({ error, stillAsks, authError }) => {
  const { result, store } = openSignIn()
  const option = { id: 'app', type: 'google_auth_totp', description: '', primary: true } as const
  act(() => void store.dispatch(setTfaMethod({ type: option.type, main: { options: [option] } })))
  act(() => void store.dispatch(setAuthError(error)))
  expect(!!store.getState().auth.tfaMethod).toBe(stillAsks)
  if (authError) expect(result.current.authError).toMatchObject(authError)
  else expect(result.current.authError).toBeUndefined()
})

it('goes on with the master key that was refused, and tells nothing of it once another method is chosen', () => {
  const { store } = openSignIn()
  const send = (...actions: Action[]) => act(() => actions.forEach(store.dispatch))
  const app = { id: 'app', type: 'google_auth_totp', description: '', primary: true } as const
  const describe = () =>
    setTfaMethod({
      type: app.type,
      main: { options: [app] },
      secret: { options: [{ ...app, id: 'master', type: 'webauthn' }] },
    })
  send(describe())
  send(setChangeTfaMethod('webauthn', 'master'))
  send(setAuthError(API_AUTH_LOGIN_FAILED))
  // The sign-in brings a new challenge.
  send(setAuthError(), describe())
  expect(store.getState().auth).toMatchObject({ tfaMethod: 'webauthn', tfaMethodId: 'master' })
  expect(getCurrentRoute()?.params).toMatchObject({ id: 'master', error: expect.any(String) })

  send(setChangeTfaMethod('google_auth_totp', 'app'))
  expect(getCurrentRoute()?.params).toMatchObject({ id: 'app', error: undefined })
})

it('asks the exchange no further when it takes the password no longer, either, after a refused key', () => {
  const { result, store, dispatched } = openSignIn()
  const send = (...actions: Action[]) => act(() => actions.forEach(store.dispatch))
  const key = { id: 'key', type: 'webauthn', description: '', primary: true } as const
  send(setTfaMethod({ type: key.type, main: { options: [key] } }))
  send(setAuthError(API_AUTH_LOGIN_FAILED))
  send(setAuthError())
  send(setAuthError(API_AUTH_LOGIN_FAILED))
  expect(dispatched.filter(({ type }) => type === login.type)).toHaveLength(1)
  expect(store.getState().auth.tfaMethod).toBeUndefined()
  expect(result.current.authError).toMatchObject({ isGeneric: true })
})

it('gives the sign-in up when the user closes the prompt while their code is being checked', () => {
  const { store, dispatched } = openSignIn()
  const option = { id: 'app', type: 'google_auth_totp', description: '', primary: true } as const
  act(() => void store.dispatch(setTfaMethod({ type: option.type, main: { options: [option] } })))
  act(() => void store.dispatch(setLoggingIn(true)))
  act(() => emitTfaCancel())
  expect(dispatched).toContainEqual(cancelLogin())
  expect(store.getState().auth).toMatchObject({ loggingIn: false, tfaMethod: undefined })
})

it.each([
  { error: API_AUTH_DEVICE_ERROR, isSignInApproval: false },
  { error: API_AUTH_MANDATORY_DEVICE_APPROVAL, isSignInApproval: true },
  { error: API_AUTH_MANDATORY_DEVICE_APPROVAL_ERROR, isSignInApproval: true },
])('lets the user approve what $error.value asks for', async ({ error, isSignInApproval }) => {
  const { result, store } = openSignIn()
  act(() => result.current.changeUsername('ada'))
  await act(async () => void store.dispatch(setAuthError(error)))
  expect(getCurrentRoute()).toMatchObject({
    name: Routes.VerifyDevice,
    params: { username: 'ada', isSignInApproval },
  })
})

it('asks who hasn’t activated their account for its code alone, and forgets another that was begun', async () => {
  const { result, store } = openSignIn(setEmail('other@example.com'), setCountry('DE'))
  act(() => result.current.changeUsername('ada@example.com'))
  act(() => result.current.changePassword('hunter2'))
  await act(async () => void store.dispatch(setAuthError(API_AUTH_ACCOUNT_UNCONFIRMED)))
  expect(createAccountParamsSelector(store.getState())).toEqual({
    email: 'ada@example.com',
    password: 'hunter2',
  })
  expect(getCurrentRoute()).toMatchObject({
    name: Routes.OnboardingSignUp,
    params: { screen: 'OnboardingVerifyEmail' },
  })
})
