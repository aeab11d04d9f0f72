import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch } from 'react-redux'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { OnboardingError } from '@veltra/onboarding/frame/OnboardingError'
import { ScreenWrapper } from '@veltra/onboarding/frame/ScreenWrapper'
import { openHelp } from '@veltra/onboarding/signUp/legalPages'
import { setRegion } from '@veltra/onboarding/state/accountActions'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { useChosenRegion } from '../hooks/useChosenRegion'
import { useUpdateAccountProfile } from '../hooks/useUpdateAccountProfile'
import { OnboardingTerms } from './OnboardingTerms'
import { RegionForm } from './RegionForm'

/** The region of an address. The exchange learns of it at once, as it decides on what is asked next. */
export const EditRegion = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const choice = useChosenRegion()
  const profile = useUpdateAccountProfile()
  const [hasSubmitted, setHasSubmitted] = useState(false)
  const isSettled = hasSubmitted && !profile.isUpdatingProfile
  const hasFailed = isSettled && !!profile.accountProfileUpdateError

  const whenInFront = useWhenInFront()
  const leave = useEffectEvent(async () => {
    if (await whenInFront()) navigate('OnboardingAddress')
  })
  useEffect(() => {
    if (isSettled && !hasFailed) void leave()
  }, [isSettled, hasFailed])

  const submit = () => {
    if (!choice.regionId) return
    choice.submitTelemetrics()
    dispatch(setRegion(choice.regionId))
    const province = Number(choice.regionId) as unknown
    profile.updateAccountProfile({ country: choice.country, province: province as undefined })
    setHasSubmitted(true)
  }
  return (
    <ScreenWrapper
      route="OnboardingEditRegion"
      intlParams={{ countryCode: choice.country, context: choice.country }}
      primaryButtonDisabled={!choice.canContinue || profile.isUpdatingProfile}
      isLoading={choice.check.isBusy || profile.isUpdatingProfile || !choice.regions}
      onPrimaryButtonPress={submit}
      InfoText={<OnboardingTerms {...choice.terms} />}
    >
      <RegionForm {...choice} isSignUp={false} />
      <OnboardingError
        errorText={hasFailed ? t('ONBOARDING.VERIFICATION_TIER_2.SUBMIT_ERROR') : undefined}
        linkText={t('COMMON.CONTACT_SUPPORT')}
        onLinkPress={openHelp}
      />
    </ScreenWrapper>
  )
}
