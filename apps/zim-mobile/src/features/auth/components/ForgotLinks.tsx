import { useTranslation } from 'react-i18next'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

interface Props {
  onForgotPassword: () => void
  onForgotUsername: () => void
}

const Link = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Text type="label3" tone="brand" accessibilityRole="link" onPress={onPress}>
    {text}
  </Text>
)

export const ForgotLinks = ({ onForgotPassword, onForgotUsername }: Props) => {
  const { t } = useTranslation()
  return (
    <Layout align="center" gap={2} spacingBottom={4}>
      <Text type="body2" tone="neutral">
        {t('Login.havingTrouble')}
      </Text>
      <Layout horizontal wrap align="center" justify="center" gap={2}>
        <Link text={t('Login.forgotPassword')} onPress={onForgotPassword} />
        <Text type="label3" tone="neutral">
          {t('Login.or').toLowerCase()}
        </Text>
        <Link text={t('Login.forgotUsername')} onPress={onForgotUsername} />
      </Layout>
    </Layout>
  )
}
