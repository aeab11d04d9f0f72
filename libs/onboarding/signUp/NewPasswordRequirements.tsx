import { useTranslation } from 'react-i18next'
import { MIN_PASSWORD_LENGTH } from '@veltra/authentication/passwordRequirements'
import {
  PasswordRequirements,
  type PasswordRequirementsProps,
} from '@veltra/security/two-factor/components/PasswordRequirements'

export const NewPasswordRequirements = (met: Omit<PasswordRequirementsProps, 'translations'>) => {
  const { t } = useTranslation()
  return (
    <PasswordRequirements
      {...met}
      translations={{
        header: t('ONBOARDING.PASSWORD.REQUIREMENTS_LABEL'),
        length: t('ONBOARDING.PASSWORD.LENGTH_REQUIREMENT', { length: MIN_PASSWORD_LENGTH }),
        number: t('ONBOARDING.PASSWORD.NUMBER_REQUIREMENT'),
        specialCharacter: t('ONBOARDING.PASSWORD.SPECIAL_CHAR_REQUIREMENT'),
        letter: t('ONBOARDING.PASSWORD.LETTER_REQUIREMENT'),
      }}
    />
  )
}
