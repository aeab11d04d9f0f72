import { useTranslation } from 'react-i18next'
import { useDispatch } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { MemoryField } from '@veltra/authentication/telemetrics/createTelemetrics'
import { useTelemetrics } from '@veltra/authentication/telemetrics/useTelemetrics'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { setUserName } from '@veltra/onboarding/state/accountActions'
import { usernameSelector } from '@veltra/onboarding/state/accountSelectors'
import { MIN_USERNAME_LENGTH, validateUsername } from '../validateUsername'
import { useCreateAccount } from './useCreateAccount'
import { useFieldError } from './useFieldError'
import { useKeptField } from './useKeptField'

/** What the user name is checked for, here and at the exchange, and where it leads. */
export const useUsernameStep = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  /** The exchange has refused the account for its name. */
  const { newUsername } = useParams<'OnboardingUsername'>()
  const { submitTelemetrics } = useTelemetrics()
  const { checkUsernameAvailability, createAccount, isCreatingAccount } = useCreateAccount()
  const field = useKeptField({ name: MemoryField.Username, read: usernameSelector, keep: setUserName })
  const refusal = useFieldError('USERNAME')

  const username = field.value.trim()
  const [code, details] = validateUsername(username) ?? []
  // A tab can't be seen.
  const invalidChars =
    details &&
    'invalidChars' in details &&
    details.invalidChars.replace('\t', t('ONBOARDING.USERNAME.ERROR.INVALID_CHARACTERS_TAB'))
  const error = code ? t(`ONBOARDING.USERNAME.ERROR.${code}`, { ...details, invalidChars }) : refusal.message
  const isLongEnough = username.length >= MIN_USERNAME_LENGTH
  const canContinue = isLongEnough && !error && !isCreatingAccount

  return {
    field: { ...field, error, onChange: refusal.clearedBy(field.onChange) },
    isLongEnough,
    alternatives: code ? [] : refusal.alternativeUsernames,
    choose: (alternative: string) => {
      trackEvent('Onboarding - Username: Suggestion chosen')
      refusal.clearedBy(field.onChange)(alternative)
    },
    canContinue,
    isCreatingAccount,
    submit: async () => {
      if (!canContinue) return
      submitTelemetrics()
      dispatch(setUserName(username))
      if (!(await checkUsernameAvailability(username))) return
      trackEvent('Onboarding - Username: Continue')
      if (newUsername) createAccount({ suppressAlert: true })
      else navigate('OnboardingPassword')
    },
  }
}
