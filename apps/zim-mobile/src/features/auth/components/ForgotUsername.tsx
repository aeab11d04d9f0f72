import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useAutofocusAfterNavigationFocused } from '@veltra/common-components/hooks/useAutofocusAfterNavigationFocused'
import { Button } from '@veltra/design/button'
import { TextInput, type InputRef } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { useIncompleteEmail } from '@veltra/authentication/useIncompleteEmail'
import { RecoveryForm } from './RecoveryForm'

interface ForgotUsernameProps {
  email: string
  errorText?: string
  isDisabled: boolean
  isLoading: boolean
  onEmail: (text: string) => void
  onSubmit: () => void
  onContactSupport: () => void
  onBack: () => void
}

export const ForgotUsername = ({ email, errorText, ...props }: ForgotUsernameProps) => {
  const { t } = useTranslation()
  const emailRef = useRef<InputRef>(null)
  useAutofocusAfterNavigationFocused(emailRef)

  return (
    <RecoveryForm
      {...props}
      title={t('AUTH.RECOVER_USERNAME.TITLE')}
      subtitle={t('AUTH.RECOVER_USERNAME.SUBTITLE')}
      buttonText={t('AUTH.RECOVER_USERNAME.BUTTON_LABEL')}
    >
      <TextInput
        ref={emailRef}
        label={t('Login.email')}
        value={email}
        onChange={props.onEmail}
        error={errorText}
        helperText={useIncompleteEmail(email)}
        autoComplete="email"
        textContentType="emailAddress"
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        spellCheck={false}
        returnKeyType="done"
        onSubmitEditing={() => props.isDisabled || props.onSubmit()}
      />
      <Layout horizontal wrap align="center" gap={1}>
        <Text type="body2">{t('AUTH.RECOVER_USERNAME.FORGOT_EMAIL')}</Text>
        <Button
          text={t('Security.contactSupport')}
          emphasis="none"
          size="md"
          onPress={props.onContactSupport}
        />
      </Layout>
    </RecoveryForm>
  )
}
