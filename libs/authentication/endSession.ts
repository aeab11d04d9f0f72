import { getPowChallenge } from '@veltra/api/operations/proofOfWork'
import { logout } from '@veltra/api/operations/sessions'
import { getChallengeSolution } from '@veltra/framework/getChallengeSolution'
import { storedSession } from '@veltra/framework/storedSession'

/** Has the exchange end the session of the cookie. */
export const endSession = async (signal: AbortSignal) => {
  const { data } = await getPowChallenge({ options: { signal } })
  const solution = await getChallengeSolution(data.result, signal)
  // Somebody has signed in meanwhile, perhaps in another tab, and the cookie is theirs.
  if (storedSession.isThere()) return
  await logout({ headers: { 'x-pow': solution }, options: { signal } })
}
