import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { useAutoFill } from '@veltra/common-components/hooks/useAutoFill'
import { useAutofocusAfterNavigationFocused } from '@veltra/common-components/hooks/useAutofocusAfterNavigationFocused'
import { KeyboardAwareScreen } from '@veltra/common-components/keyboard-aware-screen'
import { Button } from '@veltra/design/button'
import { Foundation } from '@veltra/design/Foundation'
import type { InputRef } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import type { SignIn } from '../hooks/useSignIn'
import { Credentials } from './Credentials'
import { ForgotLinks } from './ForgotLinks'
import { SignInError } from './SignInError'

interface Props extends Pick<
  SignIn,
  'username' | 'password' | 'authError' | 'isLoading' | 'changeUsername' | 'changePassword' | 'signIn'
> {
  onClose: () => void
  onForgotPassword: () => void
  onForgotUsername: () => void
  onCreateAccount: () => void
}

export const SignInForm = ({ username, password, authError, isLoading, onClose, ...actions }: Props) => {
  const { t } = useTranslation()
  const usernameRef = useRef<InputRef>(null)
  const isFormShown = useAutoFill()
  useAutofocusAfterNavigationFocused(usernameRef)
  // Without a text there is nothing that the user could mend in the fields.
  const fieldError = authError?.isGeneric ? undefined : authError?.errorText

  return (
    <KeyboardAwareScreen
      scrollable
      header={<Screen.NavBar title={t('Login.signIn')} onClose={onClose} />}
      footer={
        <Layout spacingHorizontal={5}>
          <ForgotLinks {...actions} />
          <Button
            size="lg"
            text={t('Login.signInButton')}
            disabled={!username || !password}
            loading={isLoading}
            onPress={actions.signIn}
          />
          <Button
            emphasis="medium"
            size="lg"
            text={t('Login.createAccountButton')}
            disabled={isLoading}
            onPress={actions.onCreateAccount}
            spacingTop={3}
          />
        </Layout>
      }
    >
      <Screen.ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        {isFormShown && (
          <Layout gap={3}>
            <Credentials
              usernameRef={usernameRef}
              labels={{ username: t('Login.emailOrUsername'), password: t('Login.password') }}
              username={username}
              password={password}
              onUsername={actions.changeUsername}
              onPassword={actions.changePassword}
              onDone={actions.signIn}
              error={fieldError}
              readOnly={isLoading}
            />
            {authError && !fieldError && <SignInError {...authError} />}
          </Layout>
        )}
      </Screen.ScrollView>
    </KeyboardAwareScreen>
  )
}

const styles = StyleSheet.create({ content: { padding: Foundation.spacing[5] } })
