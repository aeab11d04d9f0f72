import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import { useSelectorSnapshot } from '@veltra/app-shared/appShared/useSelectorSnapshot'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { MemoryField } from '@veltra/authentication/telemetrics/createTelemetrics'
import { useTelemetrics, useVendorSession } from '@veltra/authentication/telemetrics/useTelemetrics'
import { useBlockBack } from '@veltra/common-components/hooks/useBlockBack'
import type { RootState } from '@veltra/framework/state'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import {
  setEmail,
  setUserName,
  setVerificationError,
  verifyEmail,
} from '@veltra/onboarding/state/accountActions'
import {
  accountCreatedDateSelector,
  createAccountParamsSelector,
  emailSelector,
  emailVerificationSelector,
  usernameSelector,
} from '@veltra/onboarding/state/accountSelectors'
import { usernameRemovalEnabledSelector } from '@veltra/onboarding/state/flagSelectors'
import { dismissKeyboard } from '@veltra/platform/keyboard'
import { onLink } from '@veltra/platform/links'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { leaveSignUp } from '../leaveSignUp'
import { readActivationKey } from '../readActivationKey'
import { showActivated } from '../showActivated'
import { useExpiry } from './useExpiry'
import { useKeptField } from './useKeptField'

const readPassword = (state: RootState) => createAccountParamsSelector(state).password ?? null

/** The field takes either, whichever the user is known by. */
const readIdentifier = (state: RootState) => emailSelector(state) ?? usernameSelector(state)

/** Who activates the account: known from the steps before, or typed again after a restart. */
const useCredentials = () => {
  const isByEmail = useSelectorSnapshot(usernameRemovalEnabledSelector)
  const identifier = useKeptField({
    name: isByEmail ? MemoryField.Email : MemoryField.Username,
    read: readIdentifier,
    keep: isByEmail ? setEmail : setUserName,
  })
  // Kept, a wrong one would count as known when the screen opens anew, and nobody could correct the name beside it.
  const password = useKeptField({ name: MemoryField.Password, read: readPassword })
  const [isKnown] = useState(() => !!identifier.value && !!password.value)
  /** To which the code was sent. */
  const email = useSelectorSnapshot(emailSelector)
  return { identifier, password, isByEmail, isKnown, email }
}

/** The code from the e-mail, and what becomes of it. */
export const useActivation = () => {
  const { t, i18n } = useTranslation()
  const { dispatch } = useStore<RootState>()
  const { resetTo } = useNavigation()
  /** From a link. */
  const { key } = useParams<'OnboardingVerifyEmail'>()
  const { slid } = useVendorSession()
  const { onChangeTextTelemetry, onFocusTelemetry, onBlurTelemetry, submitTelemetrics } = useTelemetrics()
  const credentials = useCredentials()
  const expiry = useExpiry(credentials.email)
  const { error, loading, success } = useSelector(emailVerificationSelector)
  const isAuthenticated = useSelector(isAuthenticatedSelector)
  const [code, setCode] = useState(key ?? '')
  const [usedKey, setUsedKey] = useState(key)
  const [hasSubmitted, setHasSubmitted] = useState(false)
  if (key && key !== usedKey) {
    setUsedKey(key)
    setCode(key)
  }

  useEffect(() => {
    dispatch(setVerificationError())
  }, [dispatch])

  const { identifier, password, isKnown } = credentials
  const submit = (given?: string) => {
    const complete = (given ?? code).trim()
    if (!complete || !identifier.value || !password.value || expiry.isExpired) return
    dismissKeyboard()
    submitTelemetrics()
    setHasSubmitted(true)
    dispatch(verifyEmail(complete, identifier.value.trim(), password.value, isKnown, slid))
  }

  const followLink = useEffectEvent((url: string) => {
    const linked = readActivationKey(url)
    if (!linked) return
    setCode(linked)
    submit(linked)
  })
  useEffect(() => onLink(url => followLink(url)), [])

  const isActivated = hasSubmitted && success
  useEffect(() => {
    if (isActivated) showActivated()
  }, [isActivated])

  const isInUse = isAuthenticated && !isActivated && !loading
  const isAwaited = !!useSelector(accountCreatedDateSelector)
  // The link of the mail has opened a page of its own, and this one, loaded anew for the session, has nothing left to do.
  const isOver = isInUse && !key && !isAwaited
  useEffect(() => {
    if (isOver) leaveSignUp()
  }, [isOver])

  const isLoading = loading || isActivated || isOver
  // Who went back would find themselves signed in, and on the way to another account.
  useBlockBack(isLoading)

  return {
    ...credentials,
    ...expiry,
    code,
    codeField: {
      onChange: (text: string) => {
        onChangeTextTelemetry(MemoryField.Code, text)
        setCode(text)
      },
      onFocus: () => onFocusTelemetry(MemoryField.Code),
      onBlur: () => onBlurTelemetry(MemoryField.Code),
    },
    error: error && i18n.exists(error) ? t(error) : undefined,
    isLoading,
    /** Somebody uses the app, whose session a new one would replace. */
    isInUse: isInUse && !isOver,
    canSubmit: !!code && !!identifier.value && !!password.value,
    submit,
    startOver: () => {
      submitTelemetrics()
      resetTo('OnboardingEmail')
    },
  }
}
