import { startOfDay, subYears } from 'date-fns'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { ScreenWrapper } from '@veltra/onboarding/frame/ScreenWrapper'
import { OnboardingDateInput } from '@veltra/onboarding/inputs/OnboardingDateInput'
import { setDateOfBirth } from '@veltra/onboarding/state/verificationActions'
import { useDraft } from '../hooks/useDraft'
import { useNextStep } from '../steps'

const LEAST_AGE = 18

export const OnboardingDateOfBirthView = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const goOn = useNextStep('OnboardingDateOfBirth')
  const [latest] = useState(() => subYears(new Date(), LEAST_AGE))
  const { draft, change } = useDraft()
  const { dateOfBirth = null } = draft
  // Phones give the day with the time at which it was chosen.
  const isValid = !!dateOfBirth && startOfDay(dateOfBirth) < latest

  const submit = () => {
    if (!isValid) return
    trackEvent('Onboarding - Date of birth: Continue')
    dispatch(setDateOfBirth(dateOfBirth))
    goOn()
  }
  return (
    <ScreenWrapper
      route="OnboardingDateOfBirth"
      primaryButtonDisabled={!isValid}
      onPrimaryButtonPress={submit}
    >
      <OnboardingDateInput
        date={dateOfBirth}
        isDateValid={isValid}
        onChange={date => change({ dateOfBirth: date })}
        label={t('ONBOARDING.DATE_OF_BIRTH.LABEL')}
      />
    </ScreenWrapper>
  )
}
