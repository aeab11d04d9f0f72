import { useEffect, useState } from 'react'
import { useDispatch, useSelector, useStore } from 'react-redux'
import {
  API_AUTH_ACCOUNT_UNCONFIRMED,
  API_AUTH_DEVICE_ERROR,
  API_AUTH_MANDATORY_DEVICE_APPROVAL,
  API_AUTH_MANDATORY_DEVICE_APPROVAL_ERROR,
} from '@veltra/api/errorCodes'
import { config } from '@veltra/app-shared/config'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useErrorTracking } from '@veltra/app-shared/tracking/useErrorTracking'
import {
  isAuthenticatedSelector,
  authErrorSelector,
  cancelLogin,
  isLoggingInSelector,
  login,
  setAuthError,
  setTfaMethod,
} from '@veltra/authentication/auth'
import { MemoryField } from '@veltra/authentication/telemetrics/createTelemetrics'
import { useTelemetrics, useVendorSession } from '@veltra/authentication/telemetrics/useTelemetrics'
import { useUnmount } from '@veltra/common-components/hooks/useUnmount'
import type { RootState } from '@veltra/framework/state'
import { closeTfa } from '@veltra/security/two-factor/useTfa'
import { useAuthError, type AuthError } from '@veltra/authentication/useAuthError'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import {
  resetAccountCreation,
  setEmail,
  setPassword,
  setUserName,
} from '@veltra/onboarding/state/accountActions'
import { dismissKeyboard } from '@veltra/platform/keyboard'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { useSecondFactor } from './useSecondFactor'

/** The exchange knows name and password, so the new user needs only the code. What another began to type is forgotten. */
const keepForActivation = (username: string, password: string) => [
  resetAccountCreation(),
  username.includes('@') ? setEmail(username) : setUserName(username),
  setPassword(password),
]

/** Opens the screen on which the user removes what keeps them from signing in. */
const useWayOut = (username: string, password: string) => {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const whenInFront = useWhenInFront()
  const error = useSelector(authErrorSelector)

  const lead = useEffectEvent(async () => {
    const isSignInApproval =
      error === API_AUTH_MANDATORY_DEVICE_APPROVAL || error === API_AUTH_MANDATORY_DEVICE_APPROVAL_ERROR
    if (isSignInApproval || error === API_AUTH_DEVICE_ERROR) {
      dispatch(setAuthError())
      dispatch(setTfaMethod())
      closeTfa()
      if (await whenInFront()) navigate(Routes.VerifyDevice, { username, isSignInApproval })
    } else if (error === API_AUTH_ACCOUNT_UNCONFIRMED) {
      dispatch(setAuthError())
      keepForActivation(username, password).forEach(dispatch)
      if (await whenInFront()) navigate(Routes.OnboardingSignUp, { screen: 'OnboardingVerifyEmail' })
    }
  })
  useEffect(() => void lead(), [error])
}

const useTrackedError = ({ title, errorText }: Partial<AuthError> = {}) => {
  useErrorTracking({ event: 'Sign In', error: errorText })
  useEffect(() => {
    if (errorText) trackEvent('Login Input Error', { error: [title, errorText].filter(Boolean).join(' - ') })
  }, [title, errorText])
}

/** What the user has typed, and the sign-in with it. */
export const useSignIn = () => {
  const { dispatch, getState } = useStore<RootState>()
  const [username, setUsername] = useState(config.DEFAULT_USERNAME ?? '')
  const [password, setPassword] = useState('')
  // Keyboards of phones put a blank after what they complete.
  const name = username.trim()
  const isLoggingIn = useSelector(isLoggingInSelector)
  const isAuthenticated = useSelector(isAuthenticatedSelector)
  const error = useSelector(authErrorSelector)
  const { onChangeTextTelemetry, submitTelemetrics } = useTelemetrics()
  const { slid } = useVendorSession()
  const { isTfaError } = useSecondFactor((answer, methodId) =>
    dispatch(login(name, password, answer, methodId, slid)),
  )
  const { authError } = useAuthError({ error, isTfaError, isEmailSignIn: username.includes('@') })
  useTrackedError(authError)
  useWayOut(name, password)

  useEffect(() => {
    const forget = () => {
      dispatch(setTfaMethod())
      dispatch(setAuthError())
    }
    forget()
    return forget
  }, [dispatch])
  useUnmount(() => {
    if (isLoggingInSelector(getState())) dispatch(cancelLogin())
  })

  const change = (field: 'Username' | 'Password', set: (text: string) => void) => (text: string) => {
    onChangeTextTelemetry(MemoryField[field], text)
    set(text)
    dispatch(setAuthError())
  }

  return {
    username,
    password,
    authError,
    isLoading: isLoggingIn || isAuthenticated,
    changeUsername: change('Username', setUsername),
    changePassword: change('Password', setPassword),
    signIn: () => {
      if (!name || !password) return
      dismissKeyboard()
      dispatch(setTfaMethod())
      submitTelemetrics()
      dispatch(login(name, password, undefined, undefined, slid))
      trackEvent('Onboarding - Sign in: Sign in')
    },
  }
}

export type SignIn = ReturnType<typeof useSignIn>
