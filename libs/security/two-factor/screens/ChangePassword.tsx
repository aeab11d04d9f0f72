import { useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { useTranslation } from 'react-i18next'
import { findReason, getApiErrorCode, getApiErrors } from '@veltra/api/errorCodes'
import { useAutofocusAfterNavigationFocused } from '@veltra/common-components/hooks/useAutofocusAfterNavigationFocused'
import { useBlockScreenWhileLoading } from '@veltra/common-components/hooks/useBlockScreenWhileLoading'
import { KeyboardAwareScreen } from '@veltra/common-components/keyboard-aware-screen'
import { Button } from '@veltra/design/button'
import { Foundation } from '@veltra/design/Foundation'
import { Group } from '@veltra/design/group'
import { WarningCircle } from '@veltra/design/icons/WarningCircle'
import { PasswordInput, type InputRef } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'
import { Notification } from '@veltra/design/notification'
import { Screen } from '@veltra/design/screen'
import { dismissKeyboard } from '@veltra/platform/keyboard'
import { ChangePasswordError } from '@veltra/authentication/authActions'
import { PasswordUnknown } from '@veltra/authentication/newPassword'
import { usePasswordRequirements } from '@veltra/authentication/passwordRequirements'
import { PasswordRequirements, type PasswordRequirementsProps } from '../components/PasswordRequirements'
import { useChangePassword } from '../mutations'

interface ChangePasswordProps {
  onBack: () => void
  onPressChangePasswordSuccess: () => void
  translations: {
    title: string
    changePasswordButtonText: string
    currentPasswordLabel: string
    newPasswordLabel: string
    retypePasswordLabel: string
    errors: {
      passwordsMustMatch: string
      invalidCurrentPassword: string
      newPasswordSameAsCurrent: string
      /** Where no reason is known. */
      changePasswordFailed: string
      changePasswordFailedDescription: string
    }
    passwordRequirements: PasswordRequirementsProps['translations']
  }
}

const EMPTY = { current_password: '', password: '', confirm_password: '' }

const explainFailure = (error: unknown) => {
  const type = getApiErrors(error)?.[0]?.type
  return Object.values(ChangePasswordError).find(known => known === type) ?? ChangePasswordError.General
}

/** What was typed, and what is wrong with it. */
const usePasswordForm = ({ translations: { errors }, ...props }: ChangePasswordProps) => {
  const [typed, setTyped] = useState(EMPTY)
  const requirements = usePasswordRequirements(typed.password)
  const { mutate, isPending, error } = useChangePassword()
  const failure = error && explainFailure(error)
  const isMismatch = !!typed.confirm_password && !!typed.password && typed.confirm_password !== typed.password
  const isOld = failure === ChangePasswordError.NewPasswordMatchesOldPassword

  return {
    requirements,
    isPending,
    canSend: Object.values(typed).every(Boolean) && requirements.hasAllRequirements,
    send: () => mutate(typed, { onSuccess: props.onPressChangePasswordSuccess }),
    bind: (field: keyof typeof EMPTY) => ({
      value: typed[field],
      onChange: (text: string) => setTyped(current => ({ ...current, [field]: text })),
    }),
    generalError: failure === ChangePasswordError.General && error,
    currentError: failure === ChangePasswordError.LoginFailed && errors.invalidCurrentPassword,
    retypeError: isMismatch ? errors.passwordsMustMatch : isOld && errors.newPasswordSameAsCurrent,
  }
}

export const ChangePassword = (props: ChangePasswordProps) => {
  const { t } = useTranslation()
  const { onBack, translations } = props
  const form = usePasswordForm(props)
  const currentRef = useRef<InputRef>(null)
  const newRef = useRef<InputRef>(null)
  const retypeRef = useRef<InputRef>(null)
  useAutofocusAfterNavigationFocused(currentRef)
  // Who left now would not learn which password counts.
  useBlockScreenWhileLoading(form.isPending)
  const common = {
    returnKeyType: 'next',
    showPasswordAccessibilityLabel: t('Inputs.showPassword'),
    hidePasswordAccessibilityLabel: t('Inputs.hidePassword'),
  } as const

  return (
    <KeyboardAwareScreen
      scrollable
      header={<Screen.NavBar title={translations.title} onBack={() => !form.isPending && onBack()} />}
      footer={
        <Button
          size="lg"
          text={translations.changePasswordButtonText}
          disabled={!form.canSend}
          loading={form.isPending}
          onPress={() => {
            // On small phones it would cover the reason of a failure.
            dismissKeyboard()
            form.send()
          }}
          spacingHorizontal={5}
        />
      }
    >
      <Screen.ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <Layout gap={5}>
          <Group>
            <PasswordInput
              {...common}
              {...form.bind('current_password')}
              ref={currentRef}
              autoComplete="current-password"
              submitBehavior="submit"
              onSubmitEditing={() => newRef.current?.focus()}
              label={translations.currentPasswordLabel}
              error={form.currentError}
              textContentType="password"
              testID="changePassword.currentPassword"
            />
            <PasswordInput
              {...common}
              {...form.bind('password')}
              ref={newRef}
              autoComplete="new-password"
              submitBehavior="submit"
              onSubmitEditing={() => retypeRef.current?.focus()}
              label={translations.newPasswordLabel}
              textContentType="password"
              testID="changePassword.newPassword"
            />
            <PasswordInput
              {...common}
              {...form.bind('confirm_password')}
              ref={retypeRef}
              autoComplete="new-password"
              label={translations.retypePasswordLabel}
              error={form.retypeError}
              textContentType="newPassword"
              testID="changePassword.retypePassword"
            />
          </Group>
          {form.generalError && (
            <Notification
              tone="negative"
              icon={WarningCircle}
              {...(form.generalError instanceof PasswordUnknown
                ? { title: t('TFA.NO_ANSWER_TITLE'), text: t('TFA.NO_ANSWER_TEXT') }
                : {
                    title: translations.errors.changePasswordFailedDescription,
                    text:
                      findReason(getApiErrorCode(form.generalError)) ??
                      translations.errors.changePasswordFailed,
                  })}
            />
          )}
          <PasswordRequirements {...form.requirements} translations={translations.passwordRequirements} />
        </Layout>
      </Screen.ScrollView>
    </KeyboardAwareScreen>
  )
}

const styles = StyleSheet.create({ content: { padding: Foundation.spacing[5] } })
