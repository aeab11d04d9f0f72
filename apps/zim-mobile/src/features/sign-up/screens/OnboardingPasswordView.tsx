import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useAutofocusAfterNavigationFocused } from '@veltra/common-components/hooks/useAutofocusAfterNavigationFocused'
import { Button } from '@veltra/design/button'
import { PasswordInput, type InputRef } from '@veltra/design/input'
import { config } from '@veltra/onboarding/configuration'
import { SignUpScreenWrapper } from '@veltra/onboarding/frame/ScreenWrapper'
import { NewPasswordRequirements } from '@veltra/onboarding/signUp/NewPasswordRequirements'
import { usePasswordStep } from '../hooks/usePasswordStep'

export const OnboardingPasswordView = () => {
  const { t } = useTranslation()
  const step = usePasswordStep()
  const input = useRef<InputRef>(null)
  useAutofocusAfterNavigationFocused(input)

  return (
    <SignUpScreenWrapper
      route="OnboardingPassword"
      isKeyboardAware
      isLoading={step.isCreatingAccount}
      isBusy={step.isCreatingAccount}
      primaryButtonDisabled={!step.canContinue}
      onPrimaryButtonPress={step.submit}
    >
      <PasswordInput
        {...step.field}
        ref={input}
        label={t('ONBOARDING.PASSWORD.PASSWORD')}
        readOnly={step.isCreatingAccount}
        autoComplete="new-password"
        textContentType="newPassword"
        returnKeyType="done"
        onSubmitEditing={step.submit}
        showPasswordAccessibilityLabel={t('Login.showPasswordAccessibilityLabel')}
        hidePasswordAccessibilityLabel={t('Login.hidePasswordAccessibilityLabel')}
      />
      {!config.disableSuggestPassword && (
        <Button
          alignSelf="start"
          size="sm"
          emphasis="medium"
          text={t(`ONBOARDING.PASSWORD.${step.isGenerated ? 'REGENERATE' : 'GENERATE'}`)}
          disabled={step.isCreatingAccount}
          onPress={step.generate}
        />
      )}
      <NewPasswordRequirements {...step.requirements} />
    </SignUpScreenWrapper>
  )
}
