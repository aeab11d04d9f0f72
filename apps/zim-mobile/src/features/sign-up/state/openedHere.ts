import { hashIdentifier } from '@veltra/app-shared/hashIdentifier'
import { buildConfig } from '@veltra/framework/buildConfig'
import { syncStorageService } from '@veltra/framework/storage'
import { isActivationPossible } from '@veltra/onboarding/signUp/isActivationPossible'

/** The next user of the device has no business with the addresses, so only their hashes are kept. */
const keyOf = (email = '') =>
  `openedAccount/${hashIdentifier(email.trim().toLowerCase(), buildConfig.UID_SALT)}`

/** The exchange has opened an account, or may have, which waits for its code. */
export const noteOpened = (email?: string) => syncStorageService.set(keyOf(email), new Date().toISOString())

/** When that was, while the account may still wait. */
export const getOpened = (email?: string) => {
  const opened = syncStorageService.getString(keyOf(email))
  return opened && isActivationPossible(opened) ? opened : undefined
}

/** Who has opened the account may begin it anew, whatever password it has. */
export const mayWaitHere = (email?: string) => getOpened(email) !== undefined

export const forgetOpened = (email?: string) => syncStorageService.delete(keyOf(email))
