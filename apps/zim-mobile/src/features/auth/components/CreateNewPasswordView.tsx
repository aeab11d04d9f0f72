import { useRef, type ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { usePasswordRequirements } from '@veltra/authentication/passwordRequirements'
import { useAutofocusAfterNavigationFocused } from '@veltra/common-components/hooks/useAutofocusAfterNavigationFocused'
import { KeyboardAwareScreen } from '@veltra/common-components/keyboard-aware-screen'
import { Button } from '@veltra/design/button'
import { Foundation } from '@veltra/design/Foundation'
import { PasswordInput, TextInput, type InputRef } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { NewPasswordRequirements } from '@veltra/onboarding/signUp/NewPasswordRequirements'

interface CreateNewPasswordViewProps {
  username: string
  password: string
  isNextDisabled: boolean
  isLoading: boolean
  hasError: boolean
  onUsername: (text: string) => void
  onPassword: (text: string) => void
  onDone: () => void
  onContinue: () => void
  onBack: () => void
  /** The section for the master key. */
  children: ReactNode
}

const AS_TYPED = { autoCapitalize: 'none', autoCorrect: false, spellCheck: false } as const

export const CreateNewPasswordView = ({ username, password, ...props }: CreateNewPasswordViewProps) => {
  const { t } = useTranslation()
  const usernameRef = useRef<InputRef>(null)
  const passwordRef = useRef<InputRef>(null)
  useAutofocusAfterNavigationFocused(usernameRef)
  const met = usePasswordRequirements(password)

  return (
    <KeyboardAwareScreen
      scrollable
      header={<Screen.NavBar title={t('Security.changePassword.title')} onBack={props.onBack} />}
      footer={
        <Button
          text={t('Shared.continue')}
          disabled={props.isNextDisabled || !met.hasAllRequirements}
          loading={props.isLoading}
          onPress={props.onContinue}
          spacingHorizontal={5}
        />
      }
    >
      <Screen.ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <Layout gap={4}>
          <Text type="body1" tone="neutral">
            {t('AUTH.CREATE_NEW_PASSWORD.SUBTITLE')}
          </Text>
          <TextInput
            {...AS_TYPED}
            ref={usernameRef}
            label={t('AUTH.CREATE_NEW_PASSWORD.USERNAME')}
            value={username}
            onChange={props.onUsername}
            error={props.hasError}
            autoComplete="username"
            textContentType="username"
            returnKeyType="next"
            submitBehavior="submit"
            onSubmitEditing={() => passwordRef.current?.focus()}
          />
          <PasswordInput
            {...AS_TYPED}
            ref={passwordRef}
            label={t('AUTH.CREATE_NEW_PASSWORD.NEW_PASSWORD')}
            value={password}
            onChange={props.onPassword}
            error={props.hasError}
            autoComplete="new-password"
            textContentType="newPassword"
            returnKeyType="done"
            onSubmitEditing={props.onDone}
            showPasswordAccessibilityLabel={t('Login.showPasswordAccessibilityLabel')}
            hidePasswordAccessibilityLabel={t('Login.hidePasswordAccessibilityLabel')}
          />
          <NewPasswordRequirements {...met} />
          {props.children}
        </Layout>
      </Screen.ScrollView>
    </KeyboardAwareScreen>
  )
}

const styles = StyleSheet.create({ content: { padding: Foundation.spacing[5] } })
