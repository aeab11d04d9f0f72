import { getApiErrors } from '@veltra/api/errorCodes'
import { syncStorageService } from '@veltra/framework/storage'
import { sessionCookie } from '@veltra/platform/sessionCookie'

const KEY = 'leftSession'

/**
 * Without the exchange no browser lets go of the session's cookie. Who signs out offline has the session ended as soon as
 * the exchange can be reached; a refusal says that it is over.
 */
export const rememberLeftSession = (failure: unknown) => {
  if (sessionCookie.isReadable || getApiErrors(failure)) forgetLeftSession()
  else syncStorageService.set(KEY, true)
}

export const forgetLeftSession = () => syncStorageService.delete(KEY)

export const isSessionLeft = () => syncStorageService.getBoolean(KEY) ?? false
