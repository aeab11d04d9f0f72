import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import type { TfaMethod } from '@veltra/api/enumerations'
import { API_AUTH_LOGIN_FAILED } from '@veltra/api/errorCodes'
import { KeyboardAwareScreen } from '@veltra/common-components/keyboard-aware-screen'
import { Button } from '@veltra/design/button'
import { Foundation } from '@veltra/design/Foundation'
import { PasswordInput, TextInput } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import type { SignIn } from '../hooks/useSignIn'
import { SignInError } from './SignInError'

const CODE = { texts: 'Tfa.authenticator_app', isComplete: (code: string) => /^\d{6,8}$/.test(code) }
const PASSWORD = { texts: 'Tfa.password', isComplete: (password: string) => password !== '' }

/** The second factors that are typed. */
const TYPED: Partial<Record<TfaMethod, typeof CODE>> = {
  google_auth_hotp: CODE,
  google_auth_totp: CODE,
  password: PASSWORD,
}

export const isTyped = (method: TfaMethod) => method in TYPED

interface Props extends Pick<SignIn, 'error' | 'authError' | 'isLoading' | 'clearError' | 'signInWithCode'> {
  method: TfaMethod
  onBack: () => void
  /** Absent when the account has no other method that can be typed. */
  onChangeMethod?: () => void
}

export const SecondFactorForm = ({
  method,
  error,
  authError,
  isLoading,
  onChangeMethod,
  ...props
}: Props) => {
  const { t } = useTranslation()
  const [value, setValue] = useState('')
  const kind = TYPED[method]
  const texts = kind?.texts ?? 'Tfa.unavailable'
  // The exchange has accepted the password already, so it is the code that it refuses.
  const isWrong = error === API_AUTH_LOGIN_FAILED
  const submit = () => kind?.isComplete(value) && props.signInWithCode(value)
  const fieldProps = {
    label: t(`${texts}.label`),
    value,
    error: isWrong ? t(`${texts}.invalid`) : undefined,
    onChange: (text: string) => {
      setValue(text)
      props.clearError()
    },
    onSubmitEditing: submit,
    autoFocus: true,
    returnKeyType: 'done',
  } as const

  return (
    <KeyboardAwareScreen
      scrollable
      header={<Screen.NavBar title={t(`${texts}.title_sign_in`)} onBack={props.onBack} />}
      footer={
        <Layout gap={3} spacingHorizontal={5}>
          {kind && (
            <Button
              text={t('Login.signInButton')}
              disabled={!kind.isComplete(value)}
              loading={isLoading}
              onPress={submit}
            />
          )}
          {onChangeMethod && (
            <Button emphasis="medium" text={t('Tfa.change_method')} onPress={onChangeMethod} />
          )}
        </Layout>
      }
    >
      <Screen.ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <Layout gap={5}>
          <Text type="body1" tone="neutral">
            {t(`${texts}.text`)}
          </Text>
          {kind === CODE && (
            <TextInput
              {...fieldProps}
              keyboardType="number-pad"
              maxLength={8}
              autoComplete="one-time-code"
              textContentType="oneTimeCode"
            />
          )}
          {kind === PASSWORD && (
            <PasswordInput
              {...fieldProps}
              autoCapitalize="none"
              autoCorrect={false}
              autoComplete="off"
              showPasswordAccessibilityLabel={t('Login.showPasswordAccessibilityLabel')}
              hidePasswordAccessibilityLabel={t('Login.hidePasswordAccessibilityLabel')}
            />
          )}
          {authError && !isWrong && <SignInError {...authError} />}
        </Layout>
      </Screen.ScrollView>
    </KeyboardAwareScreen>
  )
}

const styles = StyleSheet.create({ content: { padding: Foundation.spacing[5] } })
