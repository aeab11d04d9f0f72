import { useTranslation } from 'react-i18next'

const ERRORS = 'ONBOARDING.VERIFYING_DOCUMENTS.DOCUMENT_ERRORS'

/** A document's name as it stands within a sentence, where only German keeps the capital. */
const toWord = (title: string, language: string) =>
  language.startsWith('de') ? title : title.toLocaleLowerCase(language)

/** Says why a document was refused, by the codes of the exchange, such as "document:blurred". */
export const useDocumentError = (errors: readonly string[], documentTitle: string) => {
  const { t, i18n } = useTranslation()
  const [error = ''] = errors
  const key = `${ERRORS}.${error.split(':').at(-1)?.toUpperCase()}`
  const isClear = errors.length === 1 && i18n.exists(key)
  return t(isClear ? key : `${ERRORS}.DEFAULT_ERROR_MESSAGE`, {
    documentType: toWord(documentTitle, i18n.language),
  })
}
