import { useTranslation } from 'react-i18next'

const KEY = 'Funding.newFiatAddress'
/** Its methods share their texts. */
const FAMILY = 'cbit'

/** What the method of that name calls a field of a bank account, and how it is explained; nothing where there is no text. */
export const useNewFiatAddressText = (methodName?: string) => {
  const { t, i18n } = useTranslation()
  const name = methodName?.toLowerCase()
  const method = name?.startsWith(FAMILY) ? FAMILY : name

  const createText = (kind: 'Label' | 'Title' | 'Subtitle' | 'Error') => (field: string) => {
    const keys = [...(method ? [`${KEY}.method.${method}.${field}${kind}`] : []), `${KEY}.${field}${kind}`]
    const known = keys.find(key => i18n.exists(key))
    return known && t(known)
  }
  return {
    label: createText('Label'),
    title: createText('Title'),
    subtitle: createText('Subtitle'),
    error: createText('Error'),
  }
}
