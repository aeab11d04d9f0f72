import { useTranslation } from 'react-i18next'
import type { Region } from '@veltra/api/operations/locale'
import { Routes } from '@veltra/navigation/Routes'
import { Dropdown } from './Dropdown'

interface RegionsDropdownProps {
  /** The id of the chosen one. */
  value?: string
  regions: Readonly<Record<string, Region>>
  /** Which of the two region screens gets the choice: that of the sign-up, or that of the address. */
  isSignUp: boolean
}

export const RegionsDropdown = ({ value, regions, isSignUp }: RegionsDropdownProps) => {
  const { t, i18n } = useTranslation()
  const { compare } = new Intl.Collator(i18n.language)
  const route = isSignUp ? Routes.OnboardingSignUp : Routes.Onboarding
  const options = Object.entries(regions)
    .map(([id, { name }]) => ({
      id,
      value: id,
      label: name,
      onSelectOption: {
        route,
        routeOptions: { screen: 'OnboardingRegion', params: { newRegionId: id, editing: !isSignUp } },
      },
    }))
    .sort((one, other) => compare(one.label, other.label))
  return (
    <Dropdown
      options={options}
      selectedOption={options.find(option => option.value === value)}
      title={t('ONBOARDING.REGION.MODAL_TITLE')}
      placeholder={t('ONBOARDING.REGION.PLACEHOLDER')}
    />
  )
}
