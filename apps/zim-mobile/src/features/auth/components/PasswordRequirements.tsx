import { useTranslation } from 'react-i18next'
import { Check } from '@veltra/design/icons/Check'
import { Close } from '@veltra/design/icons/Close'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { MIN_PASSWORD_LENGTH, type checkPassword } from '../passwordRules'

const LINES = [
  ['hasLength', 'ONBOARDING.PASSWORD.LENGTH_REQUIREMENT'],
  ['hasNumber', 'ONBOARDING.PASSWORD.NUMBER_REQUIREMENT'],
  ['hasSpecialChar', 'ONBOARDING.PASSWORD.SPECIAL_CHAR_REQUIREMENT'],
  ['hasLetter', 'ONBOARDING.PASSWORD.LETTER_REQUIREMENT'],
] as const

export const PasswordRequirements = ({ met }: { met: ReturnType<typeof checkPassword> }) => {
  const { t } = useTranslation()
  return (
    <Layout gap={2}>
      <Text type="body2" tone="neutral">
        {t('ONBOARDING.PASSWORD.REQUIREMENTS_LABEL')}
      </Text>
      {LINES.map(([rule, text]) => (
        <Layout key={rule} horizontal align="center" gap={2}>
          {met[rule] ? <Check size="sm" tone="positive" /> : <Close size="sm" tone="neutral" />}
          <Text type="body2">{t(text, { length: MIN_PASSWORD_LENGTH })}</Text>
        </Layout>
      ))}
    </Layout>
  )
}
