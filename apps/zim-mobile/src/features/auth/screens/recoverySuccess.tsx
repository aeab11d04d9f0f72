import { useTranslation } from 'react-i18next'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { CheckEmail } from '../components/CheckEmail'

export const ForgotPasswordSuccess = () => {
  const { t } = useTranslation()
  return (
    <CheckEmail
      title={t('AUTH.RECOVER_PASSWORD_SUCCESS.TITLE')}
      subtitle={t('AUTH.RECOVER_PASSWORD_SUCCESS.SUBTITLE')}
      buttonText={t('AUTH.RECOVER_PASSWORD_SUCCESS.BUTTON_LABEL')}
      onOpened={() => trackEvent('Onboarding - Reset password email: Go to email')}
    />
  )
}

export const ForgotUsernameSuccess = () => {
  const { t } = useTranslation()
  return (
    <CheckEmail
      title={t('AUTH.RECOVER_USERNAME_SUCCESS.TITLE')}
      subtitle={t('AUTH.RECOVER_USERNAME_SUCCESS.SUBTITLE')}
      buttonText={t('AUTH.RECOVER_USERNAME_SUCCESS.BUTTON_LABEL')}
      onOpened={() => trackEvent('Onboarding - Recover username email: Go to email')}
    />
  )
}
