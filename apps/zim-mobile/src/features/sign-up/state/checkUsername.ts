import { defer, finalize, firstValueFrom, timeout } from 'rxjs'
import { createAccount } from '@veltra/api/operations/account'
import { solveChallenge } from '@veltra/authentication/signIn'
import { mayWaitHere } from './openedHere'

const TIMEOUT_IN_MS = 30_000

/** The exchange wants a whole account to look at, and opens none of it. */
const ANYBODY = { email: 'username-check@veltra.com', password: 'abcdEFGH1234!', country: 'SE' }

const ask = async (username: string, email: string | undefined, signal: AbortSignal) => {
  const headers = await solveChallenge(signal)
  const payload = { ...ANYBODY, ...(email && { email }), username, check_only: true }
  const { data } = await createAccount({ payload, headers, options: { signal } })
  const { username_exists: isTaken = false, alternative_usernames: alternativeUsernames = [] } = data.result
  // The name may be that of the user's own account, which they begin anew. Opening it tells.
  return { isTaken: isTaken && !mayWaitHere(email), alternativeUsernames }
}

/** Tells whether a user name is taken, and which like it are free. */
export const checkUsername = (username: string, email: string | undefined) => {
  const controller = new AbortController()
  return firstValueFrom(
    defer(() => ask(username, email, controller.signal)).pipe(
      timeout(TIMEOUT_IN_MS),
      finalize(() => controller.abort()),
    ),
  )
}
