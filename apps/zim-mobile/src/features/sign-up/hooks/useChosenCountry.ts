import { useEffect } from 'react'
import { COUNTRY_CODES } from '@veltra/app-shared/intl/countries/countryCodes'
import { MemoryField } from '@veltra/authentication/telemetrics/createTelemetrics'
import { useTelemetrics } from '@veltra/authentication/telemetrics/useTelemetrics'
import { useParams } from '@veltra/navigation/useParams'
import { config } from '@veltra/onboarding/configuration'

const isKnown = (country: string | undefined) => !!country && !!COUNTRY_CODES[country]

/** What the user has picked from the list, else what was chosen before, else where the device is at home. */
export const useChosenCountry = (earlier?: string | null) => {
  const { newCountryCode } = useParams<'OnboardingCountry'>()
  const { onChangeTextTelemetry, submitTelemetrics } = useTelemetrics()
  const country = [newCountryCode, earlier ?? undefined, config.defaultCountry].find(isKnown)

  useEffect(() => {
    onChangeTextTelemetry(MemoryField.Country, country ?? '')
    submitTelemetrics()
  }, [country, onChangeTextTelemetry, submitTelemetrics])
  return country
}
