import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useAutofocusAfterNavigationFocused } from '@veltra/common-components/hooks/useAutofocusAfterNavigationFocused'
import { Button } from '@veltra/design/button'
import { Group } from '@veltra/design/group'
import { AS_TYPED, TextInput, type InputRef } from '@veltra/design/input'
import { useIncompleteEmail } from '@veltra/authentication/useIncompleteEmail'
import { RecoveryForm } from './RecoveryForm'

interface ForgotPasswordProps {
  email: string
  /** Left out where accounts go by their address alone. */
  username?: string
  isNameOptional: boolean
  errorText?: string
  isDisabled: boolean
  isLoading: boolean
  onEmail: (text: string) => void
  onUsername: (text: string) => void
  onDone: () => void
  onSubmit: () => void
  onForgotUsername: () => void
  onBack: () => void
}

export const ForgotPassword = ({
  email,
  username,
  isNameOptional,
  errorText,
  ...props
}: ForgotPasswordProps) => {
  const { t } = useTranslation()
  const isWithoutName = username === undefined
  const isEmailEnough = isWithoutName || isNameOptional
  const nameRef = useRef<InputRef>(null)
  const emailRef = useRef<InputRef>(null)
  useAutofocusAfterNavigationFocused(isEmailEnough ? emailRef : nameRef)

  return (
    <RecoveryForm
      {...props}
      title={t('Login.resetPasswordButtonLabel')}
      subtitle={t(isEmailEnough ? 'Login.resetPasswordSubtitle' : 'Login.SUBTITLE')}
      buttonText={t('Login.resetPasswordButtonLabel')}
    >
      <Group>
        {!isWithoutName && (
          <TextInput
            {...AS_TYPED}
            ref={nameRef}
            label={t(isNameOptional ? 'Login.optionalUsername' : 'Login.username')}
            value={username}
            onChange={props.onUsername}
            error={!!errorText && !!username}
            autoComplete="username"
            textContentType="username"
            returnKeyType="next"
            submitBehavior="submit"
            onSubmitEditing={() => emailRef.current?.focus()}
          />
        )}
        <TextInput
          {...AS_TYPED}
          ref={emailRef}
          label={t('Login.email')}
          value={email}
          onChange={props.onEmail}
          error={errorText}
          helperText={useIncompleteEmail(email)}
          autoComplete="email"
          textContentType="emailAddress"
          keyboardType="email-address"
          returnKeyType="done"
          onSubmitEditing={props.onDone}
        />
      </Group>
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
