import { getExchangeTime } from '@veltra/api/exchangeTime'
import { trackEvent } from '@veltra/app-shared/tracking'
import { hours } from '@veltra/app-shared/utils/time'
import { KEPT_BY_BROWSER, type FuturesSession } from '../api/FuturesSession'
import { futuresApiService } from '../api/service'

/** How long a session counts after its token has expired. */
const GRACE_IN_MS = hours(12)
const UNKNOWN_REASON = 'Cookies are wrong for an unknown reason.'

/** A JSON Web Token names its end in seconds. A browser shows no token, but drops the one that has ended. */
const isExpired = (token: string) => {
  if (token === KEPT_BY_BROWSER) return false
  const [, claims = ''] = token.split('.')
  const { exp } = JSON.parse(atob(claims.replaceAll('-', '+').replaceAll('_', '/'))) as { exp: number }
  return exp * 1000 < getExchangeTime() - GRACE_IN_MS
}

type SessionClient = Pick<FuturesSession, 'restoreSession' | 'getIsSignedIn' | 'signOut'>

/** Whether the stored session at the futures exchange still holds. One that is in doubt is ended. */
export const checkFuturesSessionActive = async (client: SessionClient = futuresApiService) => {
  const forget = async (error = UNKNOWN_REASON) => {
    await client.signOut().catch(() => undefined)
    trackEvent('Futures: API Remove And Force New Session', { error })
    return false
  }
  try {
    const { sessionPayload, sessionSignature } = await client.restoreSession()
    // A session that isn't the user's own is of no use, whatever the venue says of it.
    if (!sessionPayload) return sessionSignature ? await forget() : false
    if (!(await client.getIsSignedIn())) return await forget()
    if (!isExpired(sessionPayload)) return true
    trackEvent('Futures: API Renew Session')
    return false
  } catch (error) {
    return forget((error as Error).message || undefined)
  }
}
