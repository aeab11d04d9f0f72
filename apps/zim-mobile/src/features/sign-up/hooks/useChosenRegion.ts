import { useEffect, useState } from 'react'
import { useSelector } from 'react-redux'
import type { RootState } from '@veltra/framework/state'
import { useSelectorSnapshot } from '@veltra/app-shared/appShared/useSelectorSnapshot'
import { MemoryField } from '@veltra/authentication/telemetrics/createTelemetrics'
import { useTelemetrics } from '@veltra/authentication/telemetrics/useTelemetrics'
import { useParams } from '@veltra/navigation/useParams'
import { profileRegionSelector } from '@veltra/onboarding/regions/profileRegion'
import { useRegions } from '@veltra/onboarding/regions/useRegions'
import { countrySelector, regionSelector } from '@veltra/onboarding/state/accountSelectors'
import { usePlaceCheck } from './usePlaceCheck'

/** The part of the country that the user has picked from the list, else the one that was chosen before. */
export const useChosenRegion = () => {
  const { newRegionId } = useParams<'OnboardingRegion'>()
  const earlier = useSelectorSnapshot(regionSelector)
  const country = useSelector(countrySelector) ?? undefined
  const known = useSelector((state: RootState) => profileRegionSelector(state, country))
  const { regions, isDelayed } = useRegions(country)
  const id = String(newRegionId || earlier || known || '')
  const region = regions?.[id]
  const check = usePlaceCheck(country, region?.abbr ?? null)
  const { onChangeTextTelemetry, submitTelemetrics } = useTelemetrics()
  const [hasAcceptedTerms, setHasAcceptedTerms] = useState(false)

  const abbreviation = region?.abbr
  useEffect(() => {
    if (abbreviation) onChangeTextTelemetry(MemoryField.State, abbreviation)
  }, [abbreviation, onChangeTextTelemetry])

  const needsConsent = country === 'CA'
  return {
    country,
    regions,
    regionId: region && id,
    check,
    isDelayed: isDelayed || check.isDelayed,
    terms: {
      country,
      isCheckboxVisible: needsConsent,
      isCheckboxSelected: hasAcceptedTerms,
      onCheckBoxPress: () => {
        onChangeTextTelemetry(MemoryField.TermsOfService, !hasAcceptedTerms)
        setHasAcceptedTerms(!hasAcceptedTerms)
      },
    },
    canContinue:
      !!region && !check.isBusy && check.restricted === false && (!needsConsent || hasAcceptedTerms),
    submitTelemetrics,
  }
}
