import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import { recordError } from '@veltra/app-shared/recordError'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { trackingService } from '@veltra/app-shared/tracking/TrackingService'
import { emailHasInvalidChars } from '@veltra/app-shared/utils/email'
import { MemoryField } from '@veltra/authentication/telemetrics/createTelemetrics'
import { useTelemetrics } from '@veltra/authentication/telemetrics/useTelemetrics'
import { useIncompleteEmail } from '@veltra/authentication/useIncompleteEmail'
import type { RootState } from '@veltra/framework/state'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { setAccountCreationNotificationStatus } from '@veltra/notifications/permission/actions'
import { notificationsStatusSelector } from '@veltra/notifications/permission/selectors'
import { setAccountCreatedDate, setEmail } from '@veltra/onboarding/state/accountActions'
import { emailSelector } from '@veltra/onboarding/state/accountSelectors'
import { brazeTrackingSelector, usernameRemovalEnabledSelector } from '@veltra/onboarding/state/flagSelectors'
import { isCreatingAccountSelector } from '../state/createAccount'
import { useFieldError } from './useFieldError'
import { useKeptField } from './useKeptField'

/** What the e-mail address is checked for, and where it leads. */
export const useEmailStep = () => {
  const { t } = useTranslation()
  const { dispatch, getState } = useStore<RootState>()
  const { navigate } = useNavigation()
  const { submitTelemetrics } = useTelemetrics()
  const isWithoutUsername = useSelector(usernameRemovalEnabledSelector)
  const field = useKeptField({ name: MemoryField.Email, read: emailSelector, keep: setEmail })
  const refusal = useFieldError('EMAIL')
  // Browsers lead back here while the account is being opened.
  const isCreatingAccount = useSelector(isCreatingAccountSelector)

  useEffect(() => {
    trackEvent('Account creation started')
    dispatch(setAccountCreationNotificationStatus(notificationsStatusSelector(getState())))
  }, [dispatch, getState])

  const email = field.value.trim()
  const [isValid, invalidChars] = emailHasInvalidChars(email)
  const helperText = useIncompleteEmail(email)
  const error = invalidChars
    ? t('ONBOARDING.REQUIREMENTS.CREATE_ACCOUNT.INVALID_EMAIL_CHARS', {
        invalidChars,
        // Nobody sees what is wrong with a space.
        context: invalidChars.trim() ? undefined : 'SPACE',
      })
    : refusal.message

  // What was refused may be free by now: no account waits for its code for long.
  const canContinue = isValid && !isCreatingAccount

  return {
    field: {
      ...field,
      error,
      helperText,
      onChange: refusal.clearedBy(field.onChange),
      readOnly: isCreatingAccount,
    },
    isCreatingAccount,
    canContinue,
    submit: () => {
      if (!canContinue) return
      submitTelemetrics()
      dispatch(setEmail(email))
      // An older account that still waits for its code would have this one forgotten on the next return to the app.
      dispatch(setAccountCreatedDate())
      trackingService
        .trackEvent('Onboarding - Email: Continue', undefined, {
          optionalTrackers: brazeTrackingSelector(getState()) ? ['braze'] : undefined,
        })
        .catch(recordError)
      navigate(isWithoutUsername ? 'OnboardingPassword' : 'OnboardingUsername')
    },
  }
}
