import { useTranslation } from 'react-i18next'
import { useNewFiatAddressText } from '@veltra/funding/flow/useNewFiatAddressText'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'

/** "Bank branch code" for "bank_branch_code". */
const toWords = (field: string) => field.charAt(0).toUpperCase() + field.slice(1).replaceAll('_', ' ')

/** The exchange may ask for fields that the app has no texts for. They have a name and an error all the same. */
export const useFieldTexts = () => {
  const { t } = useTranslation()
  const { method } = useParams<Routes.FiatAddressFormV2>()
  const texts = useNewFiatAddressText(method?.name)
  const label = (field: string) => texts.label(field) ?? toWords(field)
  return {
    label,
    title: (field: string) => texts.title(field) ?? label(field),
    subtitle: texts.subtitle,
    error: (field: string) => texts.error(field) ?? t('Funding.newFiatAddress.fieldError'),
  }
}
