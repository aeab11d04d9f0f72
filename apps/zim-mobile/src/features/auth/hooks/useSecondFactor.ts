import { useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector, useStore } from 'react-redux'
import { TfaId } from '@veltra/api/enumerations'
import {
  isAuthenticatedSelector,
  authErrorSelector,
  cancelLogin,
  isLoggingInSelector,
  setAuthError,
  setChangeTfaMethod,
  setTfaMethod,
  tfaChallengeSelector,
  tfaMainSelector,
  tfaMasterOptionsSelector,
  tfaMethodIdSelector,
  tfaMethodSelector,
} from '@veltra/authentication/auth'
import type { RootState } from '@veltra/framework/state'
import type { TfaAnswer } from '@veltra/security/two-factor/tfaEvents'
import { isMasterKey } from '@veltra/security/two-factor/tfaMethods'
import { closeTfa, useTfa } from '@veltra/security/two-factor/useTfa'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { dismissKeyboard } from '@veltra/platform/keyboard'
import { isAndroid } from '@veltra/platform/os'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

type SignInWith = (answer?: TfaAnswer, methodId?: string) => void

/**
 * A key can't sign the same challenge twice, nor one that has expired. After a refusal a sign-in without an answer brings a
 * new one, and the user goes on with the key that they had chosen.
 */
const useNewChallenge = (isKeyRefused: boolean, signInWith: SignInWith) => {
  const dispatch = useDispatch()
  const method = useSelector(tfaMethodSelector)
  const id = useSelector(tfaMethodIdSelector)
  const main = useSelector(tfaMainSelector)
  const [wasRefused, setWasRefused] = useState(false)
  if (isKeyRefused && !wasRefused) setWasRefused(true)
  /** Here until the new challenge is. */
  const refused = useRef<{ id?: string }>(undefined)

  const renew = useEffectEvent(() => {
    if (refused.current) {
      // The exchange takes the password no longer, either, as after too many tries. To ask on would lock the account.
      dispatch(setTfaMethod())
      return setWasRefused(false)
    }
    refused.current = { id }
    signInWith()
  })
  useEffect(() => {
    if (isKeyRefused) renew()
  }, [isKeyRefused])

  const chooseAgain = useEffectEvent(() => {
    if (method && refused.current?.id) dispatch(setChangeTfaMethod('webauthn', refused.current.id))
    refused.current = undefined
  })
  // They come with each challenge, also with one for the master key alone.
  useEffect(() => chooseAgain(), [main])

  return { wasRefused: wasRefused && method === 'webauthn', forgetRefusal: () => setWasRefused(false) }
}

/** Asks for the second factor whenever the sign-in wants one, and has it sign in again with the answer. */
export const useSecondFactor = (signInWith: SignInWith) => {
  const { dispatch, getState } = useStore<RootState>()
  const { i18n } = useTranslation()
  const method = useSelector(tfaMethodSelector)
  const id = useSelector(tfaMethodIdSelector)
  const challenge = useSelector(tfaChallengeSelector)
  const masterKeys = useSelector(tfaMasterOptionsSelector)
  const error = useSelector(authErrorSelector)
  const isAuthenticated = useSelector(isAuthenticatedSelector)
  const answeredWith = useRef({ method, masterKey: false })

  // The exchange has accepted the password already, so it is the second factor that it refuses.
  const isTfaError = (key: string) => !!method && i18n.exists(`${key}_TFA`)
  const isRefused = !!error && isTfaError(error.value)
  const { wasRefused, forgetRefusal } = useNewChallenge(isRefused && method === 'webauthn', signInWith)
  const stopAsking = () => {
    forgetRefusal()
    dispatch(setTfaMethod())
  }

  const { openTfa } = useTfa({
    onComplete: answer => {
      if (!answer) return stopAsking()
      if (isAndroid) dismissKeyboard()
      forgetRefusal()
      answeredWith.current = { method, masterKey: isMasterKey(masterKeys, id) }
      signInWith(answer, id)
    },
    onCancel: () => {
      // The answer may be on its way to the exchange already.
      if (isLoggingInSelector(getState())) dispatch(cancelLogin())
      if (isRefused) dispatch(setAuthError())
      stopAsking()
    },
  })

  const ask = useEffectEvent(() => {
    if (method) openTfa({ method, id, action: TfaId.Main, challenge, isRefused: isRefused || wasRefused })
    else if (!isAuthenticated) closeTfa()
  })
  useEffect(() => ask(), [method, id, challenge, isRefused, wasRefused])

  // Whatever else went wrong is told by the form beneath.
  const isOtherError = !!error && !!method && !isRefused
  const showForm = useEffectEvent(stopAsking)
  useEffect(() => {
    if (isOtherError) showForm()
  }, [isOtherError])

  useEffect(() => {
    if (isAuthenticated) trackEvent('Sign-in completed', answeredWith.current)
  }, [isAuthenticated])

  return { isTfaError }
}
