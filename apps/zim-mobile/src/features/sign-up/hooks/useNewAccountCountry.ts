import { useEffect } from 'react'
import { useSelector, useStore } from 'react-redux'
import { useSelectorSnapshot } from '@veltra/app-shared/appShared/useSelectorSnapshot'
import { useTrackExperimentEntered } from '@veltra/app-shared/flags/useTrackExperimentEntered'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import type { RootState } from '@veltra/framework/state'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { isRegionSkipped } from '@veltra/onboarding/regions/useRegions'
import { setCountry, setRegion } from '@veltra/onboarding/state/accountActions'
import { countrySelector } from '@veltra/onboarding/state/accountSelectors'
import { pushNotificationsEntryFeatureSelector } from '@veltra/onboarding/state/flagSelectors'
import { useChosenCountry } from './useChosenCountry'
import { useCreateAccount } from './useCreateAccount'
import { usePlaceCheck } from './usePlaceCheck'

const useTrackNotificationExperiment = () => {
  const { trackExperimentEnteredIfInPopulation } = useTrackExperimentEntered()
  const variantName = useSelector(pushNotificationsEntryFeatureSelector)
  useEffect(
    () => trackExperimentEnteredIfInPopulation({ experimentName: 'shortStoryStick', variantName }),
    [trackExperimentEnteredIfInPopulation, variantName],
  )
}

/** The country of a new account, which most countries are enough to open. */
export const useNewAccountCountry = () => {
  const { dispatch, getState } = useStore<RootState>()
  const { navigate } = useNavigation()
  const { createAccount, isCreatingAccount } = useCreateAccount()
  const country = useChosenCountry(useSelectorSnapshot(countrySelector))
  const check = usePlaceCheck(country)
  const opensAccount = !!country && isRegionSkipped(country)
  useTrackNotificationExperiment()

  useEffect(() => {
    if (!country || country === countrySelector(getState())) return
    dispatch(setCountry(country))
    // Regions of other countries have the same ids.
    dispatch(setRegion(''))
  }, [dispatch, getState, country])

  return {
    country,
    check,
    /** Otherwise the user has to name a region first. */
    opensAccount,
    isCreatingAccount,
    // In the USA the exchange rates the states.
    canContinue: !!country && !check.isBusy && (country === 'US' || check.restricted === false),
    submit: () => {
      if (!opensAccount) {
        trackEvent('Onboarding - Country: Continue')
        return navigate('OnboardingRegion', { editing: false })
      }
      check.dropVoidReward()
      createAccount()
      trackEvent('Onboarding - Country: Create account')
    },
  }
}
