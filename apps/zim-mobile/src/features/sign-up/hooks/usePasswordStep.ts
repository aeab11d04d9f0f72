import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { usePasswordRequirements } from '@veltra/authentication/passwordRequirements'
import { MemoryField } from '@veltra/authentication/telemetrics/createTelemetrics'
import { useTelemetrics } from '@veltra/authentication/telemetrics/useTelemetrics'
import type { RootState } from '@veltra/framework/state'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { isNotificationOptInWantedSelector } from '@veltra/onboarding/frame/useSteps'
import { setPassword } from '@veltra/onboarding/state/accountActions'
import { createAccountParamsSelector, usernameSelector } from '@veltra/onboarding/state/accountSelectors'
import { generatePassword } from '../generatePassword'
import { useCreateAccount } from './useCreateAccount'
import { useFieldError } from './useFieldError'
import { useKeptField } from './useKeptField'

const readPassword = (state: RootState) => createAccountParamsSelector(state).password ?? null

/** What the password is checked for, one that nobody can guess, and where it leads. */
export const usePasswordStep = () => {
  const { t } = useTranslation()
  const { getState } = useStore<RootState>()
  const { navigate } = useNavigation()
  /** The exchange has refused the account for its password. */
  const { newPassword } = useParams<'OnboardingPassword'>()
  const { submitTelemetrics } = useTelemetrics()
  const { createAccount, isCreatingAccount } = useCreateAccount()
  const username = useSelector(usernameSelector)
  const field = useKeptField({ name: MemoryField.Password, read: readPassword, keep: setPassword })
  const refusal = useFieldError('PASSWORD')
  const [isGenerated, setIsGenerated] = useState(false)
  // Who comes back may have somebody beside them.
  const [isVisible, setIsVisible] = useState(!field.value)

  const password = field.value
  const { hasAllRequirements, ...requirements } = usePasswordRequirements(password)
  const isUsername = !!password && password === username
  const canContinue = hasAllRequirements && !isUsername && !refusal.message && !isCreatingAccount
  const change = refusal.clearedBy(field.onChange)

  return {
    field: {
      ...field,
      error: isUsername ? t('ONBOARDING.PASSWORD.ERROR.SAME_AS_USERNAME') : refusal.message,
      onChange: (text: string) => {
        setIsGenerated(false)
        change(text)
      },
      visible: isVisible,
      onVisibilityChange: setIsVisible,
    },
    requirements,
    isGenerated,
    generate: () => {
      change(generatePassword(9, 9, 4, 3))
      setIsGenerated(true)
      setIsVisible(true)
    },
    canContinue,
    isCreatingAccount,
    submit: () => {
      if (!canContinue) return
      submitTelemetrics()
      if (newPassword) return createAccount()
      trackEvent('Onboarding - Password: Continue')
      navigate(
        isNotificationOptInWantedSelector(getState()) ? 'OnboardingNotificationOptIn' : 'OnboardingCountry',
      )
    },
  }
}
