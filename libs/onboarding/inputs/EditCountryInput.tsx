import { useTranslation } from 'react-i18next'
import { useCountriesIndex } from '@veltra/app-shared/intl/countries/useCountriesIndex'
import type { GroupPosition } from '@veltra/design/groupPosition'
import { Edit } from '@veltra/design/icons/Edit'
import { ChoiceCard } from './ChoiceCard'

interface EditCountryInputProps {
  country: string
  /** Follows the name of the country. */
  regionText?: string
  editCountry: () => void
  groupPosition?: GroupPosition
}

/** The country of an address, which is changed on a screen of its own. */
export const EditCountryInput = ({
  country,
  regionText,
  editCountry,
  groupPosition,
}: EditCountryInputProps) => {
  const { t } = useTranslation()
  const { countries } = useCountriesIndex()
  return (
    <ChoiceCard
      name={t('ONBOARDING.ADDRESS.EDIT_COUNTRY')}
      text={[countries[country], regionText].filter(Boolean).join('\n')}
      icon={Edit}
      groupPosition={groupPosition}
      onPress={editCountry}
    />
  )
}
