import { useTranslation } from 'react-i18next'

export const useWelcomeTexts = (isPending: boolean) => {
  const { t } = useTranslation()
  return isPending
    ? {
        createAccount: t('ONBOARDING.RESUME_ACTIVATION_TITLE'),
        signIn: t('ONBOARDING.START_OVER_ACTIVATION_BUTTON_TITLE'),
      }
    : { createAccount: t('welcome.createAccount'), signIn: t('welcome.signIn') }
}
