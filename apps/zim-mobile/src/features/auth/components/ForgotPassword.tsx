import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useAutofocusAfterNavigationFocused } from '@veltra/common-components/hooks/useAutofocusAfterNavigationFocused'
import { Button } from '@veltra/design/button'
import { AS_TYPED, TextInput, type InputRef } from '@veltra/design/input'
import { RecoveryForm } from './RecoveryForm'

interface ForgotPasswordProps {
  name: string
  /** Accounts go by their address alone. */
  isEmailEnough: boolean
  errorText?: string
  isDisabled: boolean
  isLoading: boolean
  onName: (text: string) => void
  onDone: () => void
  onSubmit: () => void
  onForgotUsername: () => void
  onBack: () => void
}

export const ForgotPassword = ({ name, isEmailEnough, errorText, ...props }: ForgotPasswordProps) => {
  const { t } = useTranslation()
  const nameRef = useRef<InputRef>(null)
  useAutofocusAfterNavigationFocused(nameRef)

  return (
    <RecoveryForm
      {...props}
      title={t('Login.resetPasswordButtonLabel')}
      subtitle={t(isEmailEnough ? 'Login.resetPasswordSubtitle' : 'Login.SUBTITLE')}
      buttonText={t('Login.resetPasswordButtonLabel')}
    >
      <TextInput
        {...AS_TYPED}
        ref={nameRef}
        label={t(isEmailEnough ? 'Login.email' : 'Login.emailOrUsername')}
        value={name}
        onChange={props.onName}
        error={errorText}
        autoComplete={isEmailEnough ? 'email' : 'username'}
        textContentType={isEmailEnough ? 'emailAddress' : 'username'}
        keyboardType="email-address"
        returnKeyType="done"
        onSubmitEditing={props.onDone}
      />
      <Button
        text={t('Login.forgotUsername')}
        emphasis="none"
        size="md"
        alignSelf="start"
        onPress={props.onForgotUsername}
      />
    </RecoveryForm>
  )
}
