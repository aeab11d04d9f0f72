import { useTranslation } from 'react-i18next'
import { currencyRequiredKeys, flowFieldTranslationKey } from '../model/translationKeys'

/** The texts of a question. Typed answers have theirs by the title of the field, all others by its key. */
export const useFieldTexts = (fieldKey: string, title = fieldKey) => {
  const { t, i18n } = useTranslation()
  const values = currencyRequiredKeys.has(fieldKey) ? { fiat: t('ONBOARDING.ASSETS_PLURAL.EUR') } : undefined
  const placeholderKey = flowFieldTranslationKey(title, 'PLACEHOLDER')
  return {
    heading: {
      text: t(flowFieldTranslationKey(title), values),
      subtitleKey: flowFieldTranslationKey(title, 'SUBTITLE'),
      values,
    },
    placeholder: i18n.exists(placeholderKey) ? t(placeholderKey) : '',
  }
}
