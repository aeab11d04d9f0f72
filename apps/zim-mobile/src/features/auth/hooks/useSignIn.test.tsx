import { act, renderHook } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import {
  API_AUTH_ACCOUNT_UNCONFIRMED,
  API_AUTH_CONNECTION_ERROR,
  API_AUTH_DEVICE_ERROR,
  API_AUTH_LOGIN_FAILED,
  API_AUTH_MANDATORY_DEVICE_APPROVAL,
  API_AUTH_MANDATORY_DEVICE_APPROVAL_ERROR,
} from '@veltra/api/errorCodes'
import { cancelLogin, login, setAuthError, setLoggingIn, setTfaMethod } from '@veltra/authentication/auth'
import { VendorSessionContext } from '@veltra/authentication/telemetrics/useTelemetrics'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { setCountry, setEmail } from '@veltra/onboarding/state/accountActions'
import { createAccountParamsSelector } from '@veltra/onboarding/state/accountSelectors'
import { emitTfaCancel } from '@veltra/security/two-factor/tfaEvents'
import { setUpApp } from '../../../testing'
import { useSignIn } from './useSignIn'

it('signs in with the session of the risk telemetry', () => {
  const { wrapper: App, dispatched } = setUpApp()
  const { result } = renderHook(useSignIn, {
    wrapper: ({ children }) => (
      <App>
        <VendorSessionContext value={{ isReady: true, slid: 'S' }}>{children}</VendorSessionContext>
      </App>
    ),
  })
  act(() => result.current.changeUsername('ada'))
  act(() => result.current.changePassword('hunter2'))
  act(() => result.current.signIn())
  expect(dispatched).toContainEqual(login('ada', 'hunter2', undefined, undefined, 'S'))
})

it.each([
  { error: API_AUTH_LOGIN_FAILED, stillAsks: true, authError: undefined },
  { error: API_AUTH_CONNECTION_ERROR, stillAsks: false, authError: { isGeneric: true } },
])('tells $error.value where the user can mend it', ({ error, stillAsks, authError }) => {
  const { wrapper, store } = setUpApp()
  const { result } = renderHook(useSignIn, { wrapper })
  const option = { id: 'app', type: 'google_auth_totp', description: '', primary: true } as const
  act(() => void store.dispatch(setTfaMethod({ type: option.type, main: { options: [option] } })))
  act(() => void store.dispatch(setAuthError(error)))
  expect(!!store.getState().auth.tfaMethod).toBe(stillAsks)
  if (authError) expect(result.current.authError).toMatchObject(authError)
  else expect(result.current.authError).toBeUndefined()
})

it('gives the sign-in up when the user closes the prompt while their code is being checked', () => {
  const { wrapper, store, dispatched } = setUpApp()
  renderHook(useSignIn, { wrapper })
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
])('lets the user approve what $error.value asks for', ({ error, isSignInApproval }) => {
  const navigate = vi.spyOn(navigationService, 'navigate')
  const { wrapper, store } = setUpApp()
  const { result } = renderHook(useSignIn, { wrapper })
  act(() => result.current.changeUsername('ada'))
  act(() => void store.dispatch(setAuthError(error)))
  expect(navigate).toHaveBeenLastCalledWith(Routes.VerifyDevice, { username: 'ada', isSignInApproval })
})

it('asks who hasn’t activated their account for its code alone, and forgets another that was begun', () => {
  const navigate = vi.spyOn(navigationService, 'navigate')
  const { wrapper, store } = setUpApp(setEmail('other@example.com'), setCountry('DE'))
  const { result } = renderHook(useSignIn, { wrapper })
  act(() => result.current.changeUsername('ada@example.com'))
  act(() => result.current.changePassword('hunter2'))
  act(() => void store.dispatch(setAuthError(API_AUTH_ACCOUNT_UNCONFIRMED)))
  expect(createAccountParamsSelector(store.getState())).toEqual({
    email: 'ada@example.com',
    password: 'hunter2',
  })
  expect(navigate).toHaveBeenLastCalledWith(Routes.OnboardingSignUp, { screen: 'OnboardingVerifyEmail' })
})
