import { useTranslation } from 'react-i18next'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Button } from '@veltra/design/button'
import { Card } from '@veltra/design/card'
import { PasswordInput } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'
import { Switch } from '@veltra/design/switch'
import { Text } from '@veltra/design/text'
import { contactSupport } from '../contactSupport'

interface MasterKeyProps {
  hasMasterKey: boolean
  masterKey: string
  hasError: boolean
  onToggle: (hasMasterKey: boolean) => void
  onChange: (masterKey: string) => void
}

const getSupport = () => {
  trackEvent('Onboarding - New password: Contact support')
  contactSupport()
}

export const MasterKey = ({ hasMasterKey, masterKey, hasError, onToggle, onChange }: MasterKeyProps) => {
  const { t } = useTranslation()
  const question = t('AUTH.CREATE_NEW_PASSWORD.DO_YOU_HAVE_MASTERKEY')
  return (
    <Layout gap={3}>
      <Card>
        <Layout horizontal align="center" justify="between" gap={3}>
          <Layout shrink>
            <Text type="body1">{question}</Text>
          </Layout>
          <Switch selected={hasMasterKey} onChange={onToggle} accessibilityLabel={question} />
        </Layout>
      </Card>
      {hasMasterKey && (
        <>
          <PasswordInput
            label={t('AUTH.CREATE_NEW_PASSWORD.MASTERKEY')}
            value={masterKey}
            onChange={onChange}
            error={hasError}
            autoComplete="off"
            showPasswordAccessibilityLabel={t('Login.showPasswordAccessibilityLabel')}
            hidePasswordAccessibilityLabel={t('Login.hidePasswordAccessibilityLabel')}
          />
          <Layout horizontal wrap align="center" gap={1}>
            <Text type="body2">{t('AUTH.CREATE_NEW_PASSWORD.FORGOT_MASTER_KEY')}</Text>
            <Button text={t('Security.contactSupport')} emphasis="none" size="md" onPress={getSupport} />
          </Layout>
        </>
      )}
    </Layout>
  )
}
