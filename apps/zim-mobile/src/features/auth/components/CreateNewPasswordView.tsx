import { useRef, type ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { usePasswordRequirements } from '@veltra/authentication/passwordRequirements'
import { useAutofocusAfterNavigationFocused } from '@veltra/common-components/hooks/useAutofocusAfterNavigationFocused'
import { KeyboardAwareScreen } from '@veltra/common-components/keyboard-aware-screen'
import { Button } from '@veltra/design/button'
import { Foundation } from '@veltra/design/Foundation'
import type { InputRef } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { NewPasswordRequirements } from '@veltra/onboarding/signUp/NewPasswordRequirements'
import { Credentials } from './Credentials'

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

export const CreateNewPasswordView = ({ username, password, ...props }: CreateNewPasswordViewProps) => {
  const { t } = useTranslation()
  const usernameRef = useRef<InputRef>(null)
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
          <Credentials
            isNewPassword
            usernameRef={usernameRef}
            labels={{
              username: t('Login.emailOrUsername'),
              password: t('AUTH.CREATE_NEW_PASSWORD.NEW_PASSWORD'),
            }}
            username={username}
            password={password}
            onUsername={props.onUsername}
            onPassword={props.onPassword}
            onDone={props.onDone}
            error={props.hasError}
          />
          <NewPasswordRequirements {...met} />
          {props.children}
        </Layout>
      </Screen.ScrollView>
    </KeyboardAwareScreen>
  )
}

const styles = StyleSheet.create({ content: { padding: Foundation.spacing[5] } })
