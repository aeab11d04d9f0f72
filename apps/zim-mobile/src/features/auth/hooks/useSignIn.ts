import { useEffect, useState } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import {
  API_AUTH_ACCOUNT_UNCONFIRMED,
  API_AUTH_DEVICE_ERROR,
  API_AUTH_MANDATORY_DEVICE_APPROVAL_ERROR,
} from '@veltra/api/errorCodes'
import {
  authenticatedSelector,
  authErrorSelector,
  isLoggingInSelector,
  login,
  setAuthError,
  setTfaMethod,
  tfaMethodIdSelector,
  tfaMethodSelector,
} from '@veltra/authentication/auth'
import { MemoryField } from '@veltra/authentication/telemetrics/createTelemetrics'
import { useTelemetrics, useVendorSession } from '@veltra/authentication/telemetrics/useTelemetrics'
import { useAuthError } from '@veltra/authentication/useAuthError'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { dismissKeyboard } from '@veltra/platform/keyboard'

/** Opens the screen on which the user removes what keeps them from signing in. */
const useWayOut = (username: string) => {
  const dispatch = useDispatch()
  const error = useSelector(authErrorSelector)

  useEffect(() => {
    const isSignInApproval = error === API_AUTH_MANDATORY_DEVICE_APPROVAL_ERROR
    if (isSignInApproval || error === API_AUTH_DEVICE_ERROR) {
      dispatch(setAuthError())
      dispatch(setTfaMethod())
      navigationService.navigate(Routes.VerifyDevice, { username, isSignInApproval })
    } else if (error === API_AUTH_ACCOUNT_UNCONFIRMED) {
      dispatch(setAuthError())
      navigationService.navigate(Routes.OnboardingSignUp, { screen: 'OnboardingVerifyEmail' })
    }
  }, [dispatch, error, username])
}

/** What the user has typed, and the sign-in with it. */
export const useSignIn = () => {
  const dispatch = useDispatch()
  const [username, setUsername] = useState('')
  const [password, setPassword] = useState('')
  const tfaMethod = useSelector(tfaMethodSelector)
  const tfaMethodId = useSelector(tfaMethodIdSelector)
  const isLoggingIn = useSelector(isLoggingInSelector)
  const isAuthenticated = useSelector(authenticatedSelector)
  const error = useSelector(authErrorSelector)
  const { authError } = useAuthError({ error, isEmailSignIn: username.includes('@') })
  const { onChangeTextTelemetry, submitTelemetrics } = useTelemetrics()
  const { slid } = useVendorSession()
  useWayOut(username)

  const clearError = () => dispatch(setAuthError())

  useEffect(() => {
    const forget = () => {
      dispatch(setTfaMethod())
      dispatch(setAuthError())
    }
    forget()
    return forget
  }, [dispatch])

  const change = (field: 'Username' | 'Password', set: (text: string) => void) => (text: string) => {
    onChangeTextTelemetry(MemoryField[field], text)
    set(text)
    clearError()
  }

  return {
    username,
    password,
    tfaMethod,
    error,
    authError,
    isLoading: isLoggingIn || isAuthenticated,
    changeUsername: change('Username', setUsername),
    changePassword: change('Password', setPassword),
    clearError,
    signIn: () => {
      if (!username || !password) return
      dismissKeyboard()
      dispatch(setTfaMethod())
      submitTelemetrics()
      dispatch(login(username, password, undefined, undefined, slid))
    },
    signInWithCode: (code: string) => dispatch(login(username, password, code, tfaMethodId, slid)),
    cancelSecondFactor: () => {
      clearError()
      dispatch(setTfaMethod())
    },
  }
}

export type SignIn = ReturnType<typeof useSignIn>
