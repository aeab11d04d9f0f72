import { useTranslation } from 'react-i18next'
import { useCountriesIndex } from '@veltra/app-shared/intl/countries/useCountriesIndex'
import { Routes } from '@veltra/navigation/Routes'
import { Dropdown } from './Dropdown'

interface CountryDropdownProps {
  countryCode?: string
  /** Left out of the list. */
  exclusions?: readonly string[]
  /** Which of the two country screens gets the choice: that of the sign-up, or that of the address. */
  isSignUp: boolean
}

export const CountryDropdown = ({ countryCode, exclusions, isSignUp }: CountryDropdownProps) => {
  const { t } = useTranslation()
  const { countries } = useCountriesIndex(undefined, exclusions)
  const route = isSignUp ? Routes.OnboardingSignUp : Routes.Onboarding
  const options = Object.entries(countries).map(([code, label]) => ({
    id: code,
    value: code,
    label,
    onSelectOption: {
      route,
      routeOptions: {
        screen: 'OnboardingCountry',
        params: { newCountryCode: code, editing: !isSignUp },
      },
    },
  }))
  return (
    <Dropdown
      options={options}
      selectedOption={options.find(({ value }) => value === countryCode)}
      title={t('ONBOARDING.COUNTRY.COUNTRY_SELECT_MODAL_TITLE')}
      accessibilityLabel={t('ONBOARDING.COUNTRY.ACCESSIBILITY_LABEL')}
    />
  )
}
