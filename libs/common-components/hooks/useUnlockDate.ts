/*
 * Reads the lock's expiration from the account's settings and gives it both as a Date and as a
 * text in the account's time zone and the app's language.
 */
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { formatDateTime } from '@veltra/app-shared/formatting/formatDateTime'
import { accountSettingsSelector } from '@veltra/user-account/identity'

/** When the lock against changes of the account's settings ends. */
export const useUnlockDate = () => {
  const { i18n } = useTranslation()
  const { settings_lock_expiration: expiration, timezone } = useSelector(accountSettingsSelector) ?? {}
  // The setting counts in seconds and a Date in milliseconds, so 1700000000 becomes 1700000000000;
  // zero counts as no lock.
  const unlockDate = expiration ? new Date(expiration * 1000) : null
  const formattedUnlockDate = unlockDate
    ? formatDateTime(unlockDate, { timeZone: timezone, language: i18n.resolvedLanguage })
    : ''
  return { unlockDate, formattedUnlockDate }
}
