import { useRef, type RefObject } from 'react'
import { useTranslation } from 'react-i18next'
import { Group } from '@veltra/design/group'
import { AS_TYPED, PasswordInput, TextInput, type InputRef, type TextInputProps } from '@veltra/design/input'

interface CredentialsProps {
  username: string
  password: string
  onUsername: (text: string) => void
  onPassword: (text: string) => void
  /** Enter in the last field. */
  onDone: () => void
  error?: TextInputProps['error']
  labels: { username: string; password: string }
  /** The user chooses a password here, which no keychain knows yet. */
  isNewPassword?: boolean
  /** What was sent stays as it is until the answer is there. A second factor is asked for with it. */
  readOnly?: boolean
  usernameRef: RefObject<InputRef | null>
}

/** Who the user is, and the password that goes with it. */
export const Credentials = ({
  usernameRef,
  labels,
  error,
  isNewPassword,
  readOnly,
  ...props
}: CredentialsProps) => {
  const { t } = useTranslation()
  const passwordRef = useRef<InputRef>(null)
  return (
    <Group>
      <TextInput
        {...AS_TYPED}
        ref={usernameRef}
        label={labels.username}
        value={props.username}
        onChange={props.onUsername}
        error={error}
        readOnly={readOnly}
        autoComplete="username"
        textContentType="username"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => passwordRef.current?.focus()}
      />
      <PasswordInput
        ref={passwordRef}
        label={labels.password}
        value={props.password}
        onChange={props.onPassword}
        error={error}
        readOnly={readOnly}
        autoComplete={isNewPassword ? 'new-password' : 'current-password'}
        textContentType={isNewPassword ? 'newPassword' : 'password'}
        returnKeyType="done"
        onSubmitEditing={props.onDone}
        showPasswordAccessibilityLabel={t('Login.showPasswordAccessibilityLabel')}
        hidePasswordAccessibilityLabel={t('Login.hidePasswordAccessibilityLabel')}
      />
    </Group>
  )
}
