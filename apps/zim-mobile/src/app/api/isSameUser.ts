import { readSettings } from '@veltra/api/operations/account'
import { accountSettingsSelector } from '@veltra/user-account/identity'
import { getSelectorSnapshot } from '../store/store'

/** Whether the exchange still takes us for the user on the screen. Unsure is no. */
export const isSameUser = async () => {
  const shown = getSelectorSnapshot(accountSettingsSelector)?.account_id
  if (!shown) return false
  const { data } = await readSettings()
  return data.result.account_id === shown
}
