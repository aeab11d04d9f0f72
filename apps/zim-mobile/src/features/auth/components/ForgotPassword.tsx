import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useAutofocusAfterNavigationFocused } from '@veltra/common-components/hooks/useAutofocusAfterNavigationFocused'
import { Button } from '@veltra/design/button'
import { TextInput, type InputRef } from '@veltra/design/input'
import { RecoveryForm } from './RecoveryForm'

interface ForgotPasswordProps {
  /** Left out where the address alone names the account. */
  username?: string
  email: string
  errorText?: string
  isDisabled: boolean
  isLoading: boolean
  onUsername: (text: string) => void
  onEmail: (text: string) => void
  onDone: () => void
  onSubmit: () => void
  onForgotUsername: () => void
  onBack: () => void
}

export const ForgotPassword = ({ username, email, errorText, ...props }: ForgotPasswordProps) => {
  const { t } = useTranslation()
  const usernameRef = useRef<InputRef>(null)
  const emailRef = useRef<InputRef>(null)
  const hasUsername = username !== undefined
  useAutofocusAfterNavigationFocused(hasUsername ? usernameRef : emailRef)

  return (
    <RecoveryForm
      {...props}
      title={t('Login.resetPasswordButtonLabel')}
      subtitle={t(hasUsername ? 'Login.SUBTITLE' : 'Login.resetPasswordSubtitle')}
      buttonText={t('Login.resetPasswordButtonLabel')}
    >
      {hasUsername && (
        <TextInput
          ref={usernameRef}
          label={t('Login.username')}
          value={username}
          onChange={props.onUsername}
          error={!!errorText}
          autoComplete="username"
          textContentType="username"
          autoCapitalize="none"
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => emailRef.current?.focus()}
        />
      )}
      <TextInput
        ref={emailRef}
        label={t('Login.email')}
        value={email}
        onChange={props.onEmail}
        error={errorText}
        autoComplete="email"
        textContentType="emailAddress"
        keyboardType="email-address"
        autoCapitalize="none"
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
