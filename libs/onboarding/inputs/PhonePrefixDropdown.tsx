/*
 * Builds dropdown options from the index of countries. A choice isn't reported by a callback: each
 * option carries a route that leads to OnboardingPhoneNumber with the code as newCountryCode. What
 * shows as chosen follows the countryCode prop alone.
 */
import { useTranslation } from 'react-i18next'
import { useCountriesIndex } from '@veltra/app-shared/intl/countries/useCountriesIndex'
import { Routes } from '@veltra/navigation/Routes'
import { codeLookup } from './codeLookup'
import { Dropdown, type DropdownProps } from './Dropdown'

interface PhonePrefixDropdownProps extends Pick<DropdownProps, 'groupPosition'> {
  /** The chosen one, two letters. */
  countryCode?: string
  /** Shows while none is chosen. */
  label: string
}

/** Offers each country with what its phone numbers begin with. */
export const PhonePrefixDropdown = ({ countryCode, label, groupPosition }: PhonePrefixDropdownProps) => {
  const { t } = useTranslation()
  const { countries } = useCountriesIndex()
  // A code that codeLookup lacks keeps its option, with a bare plus after the name. The options
  // stay in the order of the index.
  const options = Object.entries(countries).map(([code, name]) => ({
    id: code,
    value: code,
    label: `${name} (+${codeLookup[code] ?? ''})`,
    onSelectOption: {
      route: Routes.Onboarding,
      routeOptions: { screen: 'OnboardingPhoneNumber', params: { newCountryCode: code } },
    },
  }))
  return (
    <Dropdown
      groupPosition={groupPosition}
      options={options}
      selectedOption={options.find(({ value }) => value === countryCode)}
      title={t('ONBOARDING.PHONE_NUMBER.SELECT_MODAL_TITLE')}
      placeholder={label}
    />
  )
}
