import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { OnboardingError } from '@veltra/onboarding/frame/OnboardingError'
import { ScreenWrapper } from '@veltra/onboarding/frame/ScreenWrapper'
import { OnboardingSelectList } from '@veltra/onboarding/inputs/OnboardingSelectList'
import { occupations } from '@veltra/onboarding/signUp/occupations'
import { occupationSelector } from '@veltra/onboarding/state/answerSelectors'
import { setOccupation } from '@veltra/onboarding/state/verificationActions'
import { useOnboardingT2Submit } from '../hooks/useOnboardingT2Submit'
import { openHelp } from '@veltra/onboarding/signUp/legalPages'

export const OnboardingOccupationView = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { submit, isSubmitting, submitError } = useOnboardingT2Submit()
  const chosen = useSelector(occupationSelector)

  const goOn = () => {
    if (!chosen) return
    trackEvent('Onboarding - Occupation: Single Choice from list')
    submit()
  }
  return (
    <ScreenWrapper
      route="OnboardingOccupation"
      primaryButtonDisabled={!chosen}
      isLoading={isSubmitting}
      isBusy={isSubmitting}
      onPrimaryButtonPress={goOn}
      InfoText={
        // The list is longer than most screens.
        <OnboardingError
          errorText={submitError}
          linkText={t('COMMON.CONTACT_SUPPORT')}
          onLinkPress={openHelp}
        />
      }
    >
      <OnboardingSelectList
        options={occupations.map(({ id, key }) => ({
          value: id,
          label: t(`ONBOARDING.OCCUPATION.TITLES.${key}`),
        }))}
        selectedOptionOverride={chosen ?? undefined}
        isAnimated={false}
        isLoading={isSubmitting}
        onSelect={id => !isSubmitting && dispatch(setOccupation(id))}
      />
    </ScreenWrapper>
  )
}
