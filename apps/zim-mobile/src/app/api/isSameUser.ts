import { readSettings } from '@veltra/api/operations/account'
import { getUserHash } from '@veltra/user-account/getUserHash'
import { userHashSelector } from '@veltra/user-account/identity'
import { getSelectorSnapshot } from '../store/store'

/** Whether the exchange still takes us for the user on the screen. Unsure is no. */
export const isSameUser = async () => {
  const shown = getSelectorSnapshot(userHashSelector)
  if (!shown) return false
  const { data } = await readSettings()
  return getUserHash(data.result) === shown
}
