import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { useAutofocusAfterNavigationFocused } from '@veltra/common-components/hooks/useAutofocusAfterNavigationFocused'
import { AS_TYPED, TextInput, type InputRef } from '@veltra/design/input'
import { useParams } from '@veltra/navigation/useParams'
import { config } from '@veltra/onboarding/configuration'
import { SignUpScreenWrapper } from '@veltra/onboarding/frame/ScreenWrapper'
import { OnboardingSelectSuggestions } from '../components/OnboardingSelectSuggestions'
import { SignOutFirst } from '../components/SignOutFirst'
import { SigninCaption } from '../components/SigninCaption'
import { useEmailStep } from '../hooks/useEmailStep'

const EmailStep = () => {
  const { t } = useTranslation()
  const { noClose } = useParams<'OnboardingEmail'>()
  const { field, canContinue, isCreatingAccount, submit } = useEmailStep()
  const input = useRef<InputRef>(null)
  useAutofocusAfterNavigationFocused(input)
  const wantsSuffix = field.value !== '' && !field.value.includes('@')

  return (
    <SignUpScreenWrapper
      route="OnboardingEmail"
      isKeyboardAware
      noBack
      noClose={noClose}
      isLoading={isCreatingAccount}
      isBusy={isCreatingAccount}
      primaryButtonDisabled={!canContinue}
      onPrimaryButtonPress={submit}
    >
      <TextInput
        {...AS_TYPED}
        {...field}
        ref={input}
        label={t('ONBOARDING.EMAIL.EMAIL')}
        keyboardType="email-address"
        autoComplete="email"
        textContentType="emailAddress"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={submit}
      />
      {wantsSuffix && (
        <OnboardingSelectSuggestions
          options={config.emailSuffixSuggestionsList}
          onSelect={suffix => field.onChange(field.value + suffix)}
        />
      )}
      <SigninCaption />
    </SignUpScreenWrapper>
  )
}

export const OnboardingEmailView = () =>
  useSelector(isAuthenticatedSelector) ? <SignOutFirst /> : <EmailStep />
