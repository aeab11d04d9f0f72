import { useTranslation } from 'react-i18next'
import { isValidEmail } from '@veltra/app-shared/utils/email'

/** Tells who has begun to type an address why they can't go on yet. */
export const useIncompleteEmail = (text: string) => {
  const { t } = useTranslation()
  const email = text.trim()
  return email && !isValidEmail(email) ? t('AUTH.INCOMPLETE_EMAIL') : undefined
}
