import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useAutofocusAfterNavigationFocused } from '@veltra/common-components/hooks/useAutofocusAfterNavigationFocused'
import { Group } from '@veltra/design/group'
import { TextInput, type InputRef } from '@veltra/design/input'
import { ScreenWrapper } from '@veltra/onboarding/frame/ScreenWrapper'
import { setName } from '@veltra/onboarding/state/verificationActions'
import { useDraft } from '../hooks/useDraft'
import { useNextStep } from '../steps'

const NAME = {
  autoCapitalize: 'words',
  autoCorrect: false,
  spellCheck: false,
  submitBehavior: 'submit',
} as const

/** As it stands in the user's papers. */
export const OnboardingNameView = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const goOn = useNextStep('OnboardingName')
  const { draft, change } = useDraft()
  const { firstName = '', lastName = '' } = draft
  const first = useRef<InputRef>(null)
  const last = useRef<InputRef>(null)
  useAutofocusAfterNavigationFocused(first)

  const name = [firstName.trim(), lastName.trim()] as const
  const canContinue = name.every(Boolean)
  const submit = () => {
    if (!canContinue) return
    trackEvent('Onboarding - Legal name: Continue')
    dispatch(setName(...name))
    goOn()
  }
  return (
    <ScreenWrapper
      route="OnboardingName"
      isKeyboardAware
      primaryButtonDisabled={!canContinue}
      onPrimaryButtonPress={submit}
    >
      <Group>
        <TextInput
          {...NAME}
          ref={first}
          value={firstName}
          onChange={text => change({ firstName: text })}
          label={t('ONBOARDING.NAME.FIRST_NAME')}
          autoComplete="given-name"
          textContentType="givenName"
          returnKeyType="next"
          onSubmitEditing={() => last.current?.focus()}
        />
        <TextInput
          {...NAME}
          ref={last}
          value={lastName}
          onChange={text => change({ lastName: text })}
          label={t('ONBOARDING.NAME.LAST_NAME')}
          autoComplete="family-name"
          textContentType="familyName"
          returnKeyType="done"
          onSubmitEditing={submit}
        />
      </Group>
    </ScreenWrapper>
  )
}
