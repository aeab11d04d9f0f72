import { useDispatch, useSelector } from 'react-redux'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { ScreenWrapper } from '@veltra/onboarding/frame/ScreenWrapper'
import { isRegionSkipped } from '@veltra/onboarding/regions/useRegions'
import { setCountry, setRegion } from '@veltra/onboarding/state/accountActions'
import { homeCountrySelector } from '@veltra/onboarding/state/accountSelectors'
import { loadDocuments } from '@veltra/onboarding/state/verificationActions'
import { useChosenCountry } from '../hooks/useChosenCountry'
import { usePlaceCheck } from '../hooks/usePlaceCheck'
import { CountryForm } from './CountryForm'

/** The country of an address. The exchange learns of it together with the rest. */
export const EditCountry = () => {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const earlier = useSelector(homeCountrySelector)
  const country = useChosenCountry(earlier)
  const check = usePlaceCheck(country)

  const submit = () => {
    if (!country) return
    dispatch(setCountry(country))
    // Regions of other countries have the same ids.
    if (country !== earlier) dispatch(setRegion(''))
    if (!isRegionSkipped(country)) return navigate('OnboardingRegion', { editing: true })
    dispatch(loadDocuments())
    navigate('OnboardingAddress')
  }
  return (
    <ScreenWrapper
      route="OnboardingEditCountry"
      primaryButtonDisabled={!country || check.isBusy || (country !== 'US' && check.restricted !== false)}
      isLoading={check.isBusy}
      onPrimaryButtonPress={submit}
    >
      <CountryForm country={country} isSignUp={false} check={check} />
    </ScreenWrapper>
  )
}
