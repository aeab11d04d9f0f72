import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useAutofocusAfterNavigationFocused } from '@veltra/common-components/hooks/useAutofocusAfterNavigationFocused'
import type { InputRef } from '@veltra/design/input'
import { Text } from '@veltra/design/text'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { config } from '@veltra/onboarding/configuration'
import { OnboardingError } from '@veltra/onboarding/frame/OnboardingError'
import { ScreenWrapper } from '@veltra/onboarding/frame/ScreenWrapper'
import { OnboardingSSNFooter } from '@veltra/onboarding/inputs/OnboardingSSNFooter'
import { FULL_LENGTH, PARTIAL_LENGTH, SSNInput } from '@veltra/onboarding/inputs/SSNInput'
import { learnAboutSSN } from '@veltra/onboarding/signUp/learnAboutSSN'
import { nameSelector } from '@veltra/onboarding/state/answerSelectors'
import { setPartialSSN, setSSN } from '@veltra/onboarding/state/verificationActions'
import { useDraft } from '../hooks/useDraft'
import { useOnboardingT2Submit } from '../hooks/useOnboardingT2Submit'
import { canExpressVerifySelector } from '../submitPersonalData'

const useSSNStep = () => {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const { requiresOccupation } = useParams<'OnboardingSSN'>()
  const { submit, isSubmitting, submitError } = useOnboardingT2Submit()
  const isPartial = useSelector(canExpressVerifySelector)
  const { draft, change } = useDraft()
  const { ssn = '' } = draft
  const digits = ssn.replace(/\D/g, '')
  const canContinue = digits.length === (isPartial ? PARTIAL_LENGTH : FULL_LENGTH)
  return {
    isPartial,
    canContinue,
    isSubmitting,
    submitError,
    field: { value: ssn, onChangeText: (text: string) => change({ ssn: text }) },
    goOn: () => {
      if (!canContinue) return
      trackEvent('Onboarding - US SSN or ITIN: Continue')
      dispatch(isPartial ? setPartialSSN(digits) : setSSN(digits.replace(/^(\d{3})(\d{2})/, '$1-$2-')))
      // With the occupation everything is sent at once.
      if (requiresOccupation) navigate('OnboardingOccupation')
      else submit()
    },
  }
}

/** The social security number, or the end of it. */
export const OnboardingSSNView = () => {
  const { t } = useTranslation()
  const { isPartial, canContinue, isSubmitting, submitError, field, goOn } = useSSNStep()
  const { firstName, lastName } = useSelector(nameSelector)
  const input = useRef<InputRef>(null)
  useAutofocusAfterNavigationFocused(input)

  return (
    <ScreenWrapper
      route="OnboardingSSN"
      isKeyboardAware
      title={isPartial ? config.ssnPartialTitleKey : undefined}
      intlParams={isPartial ? { context: 'EXPRESS' } : undefined}
      primaryButtonDisabled={!canContinue}
      isLoading={isSubmitting}
      isBusy={isSubmitting}
      onPrimaryButtonPress={goOn}
      InfoText={<OnboardingError errorText={submitError} />}
    >
      <SSNInput
        {...field}
        ref={input}
        isPartial={isPartial}
        label={t('ONBOARDING.SSN.SSN')}
        returnKeyType="done"
        onSubmitEditing={goOn}
      />
      <Text type="body2" tone="neutral">
        {[firstName, lastName].filter(Boolean).join(' ')}
      </Text>
      <OnboardingSSNFooter isPartial={isPartial} onLearnMorePress={learnAboutSSN} />
    </ScreenWrapper>
  )
}
