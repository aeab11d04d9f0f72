import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { TfaHeader } from '@veltra/security/two-factor/views/TfaHeader'
import { TfaCodeInput, useFirstFocus } from '@veltra/security/two-factor/views/TfaCodeInput'
import { KeyboardAwareScreen } from '@veltra/common-components/keyboard-aware-screen'
import { Button } from '@veltra/design/button'
import { Foundation } from '@veltra/design/Foundation'
import { LockInput } from '@veltra/design/icons/LockInput'
import { Phone } from '@veltra/design/icons/Phone'
import { PasswordInput } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { useTradingTfaInput } from '../hooks/useTradingTfaInput'

type Input = ReturnType<typeof useTradingTfaInput>

/** Why the answer doesn't serve. */
const useErrorText = ({ isUsed, isRefused }: Input, refusal: string) => {
  const { t } = useTranslation()
  if (isUsed) return t('Tfa.tfaCodeIsUsed')
  return isRefused && t(refusal)
}

const CodeField = (input: Input) => {
  const { tfa, setTfa, submitPasted } = input
  const { t } = useTranslation()
  return (
    <TfaCodeInput
      label={t('Shared.tfa')}
      value={tfa}
      error={useErrorText(input, 'Tfa.authenticator_app.invalid_code_error')}
      pasteText={t('Tfa.input.paste')}
      showsAnyPaste
      onChange={setTfa}
      onComplete={submitPasted}
      testID="tradingTfa.codeInput"
    />
  )
}

const PasswordField = (input: Input) => {
  const { tfa, setTfa, submit } = input
  const { t } = useTranslation()
  return (
    <PasswordInput
      {...useFirstFocus()}
      label={t('Tfa.2faPassword')}
      value={tfa}
      error={useErrorText(input, 'Tfa.password.invalid_code_error')}
      onChange={setTfa}
      autoComplete="off"
      returnKeyType="done"
      onSubmitEditing={submit}
      showPasswordAccessibilityLabel={t('Inputs.showPassword')}
      hidePasswordAccessibilityLabel={t('Inputs.hidePassword')}
      testID="tradingTfa.passwordInput"
    />
  )
}

const KINDS = {
  code: { texts: 'Tfa.authenticator_app', icon: Phone, Field: CodeField },
  password: { texts: 'Tfa.password', icon: LockInput, Field: PasswordField },
}

/** Asks for the second factor of an order, before it is placed, changed or cancelled. */
export const TradingTfaInput = () => {
  const params = useParams<Routes.TradingTfaInput>()
  const { t } = useTranslation()
  const input = useTradingTfaInput(params)
  const { texts, icon, Field } = KINDS[input.isCode ? 'code' : 'password']

  return (
    <KeyboardAwareScreen
      isModal
      scrollable
      header={
        <TfaHeader
          SubtitleIcon={icon}
          subtitleType="label3"
          translations={{ title: t(`${texts}.title_sign_in`), subtitle: t(`${texts}.subtitle`) }}
          onPressBack={input.closeControl.onBack}
          onPressClose={input.closeControl.onClose}
        />
      }
      footer={
        <Layout spacingHorizontal={7}>
          <Text type="body2" tone="neutral" textAlign="center">
            {t(`${texts}.having_trouble`)}
          </Text>
          <Text
            type="label3"
            tone="brand"
            textAlign="center"
            accessibilityRole="link"
            onPress={input.openRecovery}
            spacingBottom={4}
          >
            {t(`${texts}.contact_support_button_text`)}
          </Text>
          <Button text={t('COMMON.SUBMIT')} disabled={input.isSubmitDisabled} onPress={input.submit} />
        </Layout>
      }
    >
      <Screen.ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <Layout gap={5}>
          <Text type="body1" tone="neutral">
            {t('Tfa.title_trade')}
          </Text>
          <Field {...input} />
        </Layout>
      </Screen.ScrollView>
    </KeyboardAwareScreen>
  )
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: Foundation.spacing[7], paddingVertical: Foundation.spacing[5] },
})
