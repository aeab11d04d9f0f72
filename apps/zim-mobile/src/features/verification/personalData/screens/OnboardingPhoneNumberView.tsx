import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useAutofocusAfterNavigationFocused } from '@veltra/common-components/hooks/useAutofocusAfterNavigationFocused'
import { Group } from '@veltra/design/group'
import { TextInput, type InputRef } from '@veltra/design/input'
import { ScreenWrapper } from '@veltra/onboarding/frame/ScreenWrapper'
import { PhonePrefixDropdown } from '@veltra/onboarding/inputs/PhonePrefixDropdown'
import { usePhoneNumberStep } from '../hooks/usePhoneNumberStep'

export const OnboardingPhoneNumberView = () => {
  const { t } = useTranslation()
  const { country, field, canContinue, submit } = usePhoneNumberStep()
  const input = useRef<InputRef>(null)
  useAutofocusAfterNavigationFocused(input)
  return (
    <ScreenWrapper
      route="OnboardingPhoneNumber"
      isKeyboardAware
      primaryButtonDisabled={!canContinue}
      onPrimaryButtonPress={submit}
    >
      <Group allowed={[PhonePrefixDropdown]}>
        <PhonePrefixDropdown countryCode={country} label={t('ONBOARDING.PHONE_NUMBER.CODE')} />
        <TextInput
          {...field}
          ref={input}
          label={t('ONBOARDING.PHONE_NUMBER.NUMBER')}
          zimDirection="horizontal"
          keyboardType="number-pad"
          autoComplete="tel-national"
          textContentType="telephoneNumber"
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={submit}
        />
      </Group>
    </ScreenWrapper>
  )
}
