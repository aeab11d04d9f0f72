import { useTranslation } from 'react-i18next'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

interface Props {
  onForgotPassword: () => void
  onForgotUsername: () => void
}

export const ForgotLinks = ({ onForgotPassword, onForgotUsername }: Props) => {
  const { t } = useTranslation()
  const links = [
    [t('Login.forgotPassword'), onForgotPassword],
    [t('Login.forgotUsername'), onForgotUsername],
  ] as const
  return (
    <Layout align="center" gap={3} spacingBottom={4}>
      {links.map(([text, onPress]) => (
        <Text key={text} type="label3" tone="brand" accessibilityRole="link" onPress={onPress}>
          {text}
        </Text>
      ))}
    </Layout>
  )
}
