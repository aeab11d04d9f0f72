import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import type { AddressComponents } from '@veltra/api/operations/thirdParty'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useBaselRisk } from '@veltra/onboarding/regions/useBaselRisk'
import { useLocaleInfo } from '@veltra/onboarding/regions/useLocaleInfo'
import { homeCountrySelector } from '@veltra/onboarding/state/accountSelectors'
import { setAddress } from '@veltra/onboarding/state/verificationActions'
import { useCheckedField } from '../../personalData/hooks/useCheckedField'
import { useDraft } from '../../personalData/hooks/useDraft'
import { useOnboardingT2Submit } from '../../personalData/hooks/useOnboardingT2Submit'
import { isPostCodeValid } from '../isPostCodeValid'
import { useAddressRegion } from './useAddressRegion'
import { useAddressSearch } from './useAddressSearch'
import { useTierTable } from './useTierTable'

/** Leads from the address to what else the second tier of the country demands, or sends everything. */
const useAfterAddress = (country: string, submit: () => void) => {
  const { navigate } = useNavigation()
  const tiers = useTierTable(country)
  const tier2 = tiers?.[1]
  const requires = (field: string) => !tier2 || !!tier2.requirements?.fields?.includes(field)
  return {
    isKnown: !!tiers,
    goOn: () => {
      const requiresOccupation = requires('occupation')
      if (requires('ssn')) navigate('OnboardingSSN', { requiresOccupation })
      else if (requiresOccupation) navigate('OnboardingOccupation')
      else submit()
    },
  }
}

const usePostCodeField = (country: string, postCode: string) => {
  const { t } = useTranslation()
  const isValid = isPostCodeValid(postCode, useLocaleInfo(country).localeInfo)
  const name = country === 'US' ? 'ZIP' : 'POST_CODE'
  const error = isValid ? undefined : t(`ONBOARDING.ADDRESS.ERROR.INVALID_${name}`)
  return { isValid, field: { ...useCheckedField(postCode, error), label: t(`ONBOARDING.ADDRESS.${name}`) } }
}

export const useAddressStep = () => {
  const dispatch = useDispatch()
  const country = useSelector(homeCountrySelector) || ''
  const { submit, isSubmitting, submitError } = useOnboardingT2Submit()
  const next = useAfterAddress(country, submit)
  const { draft, change } = useDraft()
  const { street = '', secondLine = '', city = '', postCode = '' } = draft
  const region = useAddressRegion(country)
  const risk = useBaselRisk(country, region.abbreviation)
  const { isValid, field } = usePostCodeField(country, postCode)

  const fill = (found: AddressComponents) => {
    const { address_1 = '', city: town = '', postal_code = '', province } = found
    change({ street: address_1, city: town, postCode: postal_code })
    region.setRegionName(province?.long)
  }
  const search = useAddressSearch({ country, input: street, onFound: fill })
  const isRestricted = search.isOn && (risk.baselCode === 'red' || risk.restricted === true)
  const isComplete = !!country && !!street.trim() && !!city.trim() && isValid && !region.isMissing
  const canContinue = isComplete && !isRestricted && next.isKnown

  return {
    country,
    draft: { street, secondLine, city },
    change,
    postCode: { ...field, onChange: (text: string) => change({ postCode: text }) },
    region,
    search,
    isRestricted,
    isLoading: isSubmitting || !next.isKnown || region.isLoading,
    isSubmitting,
    submitError,
    canContinue,
    goOn: () => {
      if (!canContinue || isSubmitting) return
      trackEvent('Onboarding - Address: Continue')
      const lines = [street, secondLine].map(line => line.trim()).filter(Boolean)
      dispatch(setAddress(lines.join('\n'), postCode.trim(), city.trim(), country, region.region))
      next.goOn()
    },
  }
}
