import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useAutofocusAfterNavigationFocused } from '@veltra/common-components/hooks/useAutofocusAfterNavigationFocused'
import { AS_TYPED, TextInput, type InputRef } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { SignUpScreenWrapper } from '@veltra/onboarding/frame/ScreenWrapper'
import { RequirementLabel } from '@veltra/security/two-factor/components/PasswordRequirements'
import { OnboardingSelectSuggestions } from '../components/OnboardingSelectSuggestions'
import { useUsernameStep } from '../hooks/useUsernameStep'
import { MIN_USERNAME_LENGTH } from '../validateUsername'

export const OnboardingUsernameView = () => {
  const { t } = useTranslation()
  const step = useUsernameStep()
  const input = useRef<InputRef>(null)
  useAutofocusAfterNavigationFocused(input)

  return (
    <SignUpScreenWrapper
      route="OnboardingUsername"
      isKeyboardAware
      isLoading={step.isCreatingAccount}
      isBusy={step.isCreatingAccount}
      primaryButtonDisabled={!step.canContinue}
      onPrimaryButtonPress={step.submit}
      isPrimaryButtonBinding
    >
      <TextInput
        {...AS_TYPED}
        {...step.field}
        ref={input}
        label={t('ONBOARDING.USERNAME.USERNAME')}
        readOnly={step.isCreatingAccount}
        autoComplete="username"
        textContentType="username"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={step.submit}
      />
      {!step.field.error && (
        <Layout gap={2}>
          <Text type="body2" tone="neutral">
            {t('ONBOARDING.USERNAME.REQUIREMENTS_LABEL')}
          </Text>
          <RequirementLabel
            isRequirementMet={step.isLongEnough}
            tone={step.isLongEnough ? 'positive' : 'neutral'}
            label={t('ONBOARDING.USERNAME.MINIMUM_CHARACTERS_REQUIREMENT', { length: MIN_USERNAME_LENGTH })}
          />
        </Layout>
      )}
      {step.alternatives.length > 0 && (
        <Layout gap={3}>
          <Text type="body2" tone="neutral">
            {t('ONBOARDING.USERNAME.AVAILABLE_USERNAMES')}
          </Text>
          <OnboardingSelectSuggestions options={step.alternatives} onSelect={step.choose} />
        </Layout>
      )}
    </SignUpScreenWrapper>
  )
}
