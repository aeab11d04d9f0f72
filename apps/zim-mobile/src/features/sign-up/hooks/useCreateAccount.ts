import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import { ERROR_RATE_LIMIT_EXCEEDED } from '@veltra/api/httpStatus'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useVendorSession } from '@veltra/authentication/telemetrics/useTelemetrics'
import { useBlockScreenWhileLoading } from '@veltra/common-components/hooks/useBlockScreenWhileLoading'
import type { RootState } from '@veltra/framework/state'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { setError } from '@veltra/onboarding/state/accountActions'
import {
  createAccountErrorSelector,
  createAccountParamsSelector,
  emailSelector,
} from '@veltra/onboarding/state/accountSelectors'
import { usernameRemovalEnabledSelector } from '@veltra/onboarding/state/flagSelectors'
import { showDialog } from '@veltra/platform/dialogs'
import { leaveSignUp } from '../leaveSignUp'
import { checkUsername } from '../state/checkUsername'
import { createAccount, isCreatingAccountSelector } from '../state/createAccount'

const ERROR = 'ONBOARDING.CREATE_ACCOUNT.ERROR'

/** Opens the account, and tells before that whether a user name is free. Nobody leaves the screen meanwhile. */
export const useCreateAccount = () => {
  const { t } = useTranslation()
  const { dispatch, getState } = useStore<RootState>()
  const { navigate, push } = useNavigation()
  const { slid } = useVendorSession()
  const error = useSelector(createAccountErrorSelector)
  const isCreating = useSelector(isCreatingAccountSelector)
  const [isChecking, setIsChecking] = useState(false)
  const isCreatingAccount = isCreating || isChecking
  useBlockScreenWhileLoading(isCreatingAccount)

  /** What a restart or a change of the flags has left open is asked for, as no retry would bring it. */
  const askForMissing = () => {
    const { email, password, country, username } = createAccountParamsSelector(getState())
    if (!email) navigate('OnboardingEmail')
    else if (!username && !usernameRemovalEnabledSelector(getState()))
      push('OnboardingUsername', { newUsername: true })
    else if (!password) navigate('OnboardingPassword')
    else if (!country) navigate('OnboardingCountry')
    else return false
    return true
  }

  const explainFailure = (failure: unknown) => {
    const isLimited = failure instanceof Error && failure.message === ERROR_RATE_LIMIT_EXCEEDED
    const code = isLimited ? 'RATE_LIMIT' : 'CHECK_FAILED'
    const close = { text: t('ONBOARDING.CREATE_ACCOUNT.CLOSE'), onPress: isLimited ? leaveSignUp : undefined }
    void showDialog({ title: t(`${ERROR}.${code}_TITLE`), message: t(`${ERROR}.${code}`), buttons: [close] })
  }

  return {
    error,
    isCreatingAccount,
    /** With what the store holds by now. */
    createAccount: (options: { suppressAlert?: boolean } = {}) => {
      if (!askForMissing()) dispatch(createAccount({ ...options, slid }))
    },
    checkUsernameAvailability: async (username: string) => {
      setIsChecking(true)
      try {
        const { isTaken, alternativeUsernames } = await checkUsername(
          username,
          emailSelector(getState()) ?? undefined,
        )
        if (!isTaken) return true
        trackEvent('Onboarding - Username: Username taken')
        dispatch(setError({ field: 'USERNAME', message: t(`${ERROR}.USERNAME_TAKEN`), alternativeUsernames }))
      } catch (failure) {
        explainFailure(failure)
      } finally {
        setIsChecking(false)
      }
      return false
    },
  }
}
