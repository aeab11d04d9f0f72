import { withTimeout } from 'es-toolkit/promise'
import { API_AUTH_LOGIN_FAILED, getApiErrorCode, getApiErrors } from '@veltra/api/errorCodes'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import { getTfaUsernamePassword } from '@veltra/api/operations/secondFactors'
import { delay } from '@veltra/app-shared/utils/time'
import { SessionEnded } from '@veltra/framework/SessionEnded'
import { readResult, solveChallenge } from './signIn'

interface Credentials {
  /** Or the e-mail address. Without either nobody can be asked whether the password counts. */
  username?: string
  password: string
}

/** The exchange may still be at work when the connection breaks. */
const PAUSES_IN_MS = [500, 2000, 5000]

/** The answer to a new password got lost, and nobody could find out whether it counts. */
export class PasswordUnknown extends Error {}

/** The user waits for all of them. */
const PATIENCE_IN_MS = 10_000

const ask = async (payload: Required<Credentials>) => {
  const headers = await solveChallenge(new AbortController().signal)
  await readResult(getTfaUsernamePassword({ payload, headers }))
}

/** Whether these would open a session, which this doesn't; nothing when the exchange doesn't tell. */
const areValid = async ({ username, password }: Credentials, pauses: readonly number[]) => {
  if (!username) return undefined
  for (const pause of pauses) {
    await delay(pause)
    try {
      await withTimeout(() => ask({ username, password }), PATIENCE_IN_MS)
      return true
    } catch (error) {
      if (isRefusal(error)) return getApiErrorCode(error) === API_AUTH_LOGIN_FAILED ? false : undefined
    }
  }
  return undefined
}

/** What the exchange says to a request that comes again: the current password is wrong, or the link is used up. */
const REPEATED: ReadonlySet<string | undefined> = new Set(['Login failed', 'No pending request'])

/**
 * Sends a new password, and fails only if it doesn't count afterwards. A request whose answer gets lost may have changed it,
 * and then a second one, of the user or of a browser that repeats it by itself, is refused.
 */
export const sendNewPassword = async <Answer>(send: () => Promise<Answer>, credentials: Credentials) => {
  try {
    return await send()
  } catch (error) {
    const isLost = !isRefusal(error)
    const isRepeated = REPEATED.has(getApiErrors(error)?.[0]?.type)
    if (error instanceof SessionEnded || !(isLost || isRepeated)) throw error
    const isChanged = await areValid(credentials, isLost ? PAUSES_IN_MS : [0])
    if (isLost && isChanged === undefined) throw new PasswordUnknown('No answer', { cause: error })
    if (!isChanged) throw error
    return undefined
  }
}
