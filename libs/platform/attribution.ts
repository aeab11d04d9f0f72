import { getInitialLink, onLink } from './links'
import { logService } from './serviceLog'

export type AttributionParams = Record<string, unknown>
export type AttributionEvent = { error: string | null; params: AttributionParams | null }

const log = (call: string, data?: unknown) => logService('attribution', call, data)

/**
 * The parameters that a link of the service carries: "~campaign", "~feature", "~channel", "$deeplink_path".
 * Any other link has none.
 */
const readParams = (url: string | null): AttributionParams | null => {
  const query = url?.split('#')[0]?.split('?')[1] ?? ''
  const params = [...new URLSearchParams(query)].filter(([name]) => /^[~$]/.test(name))
  return params.length ? { ...Object.fromEntries(params), '+clicked_branch_link': true } : null
}

export const attribution = {
  /** Tells of the link that launched the app, then of later ones. Returns what ends the subscription. */
  subscribe: (listener: (event: AttributionEvent) => void) => {
    let isSubscribed = true
    const tell = (params: AttributionParams | null) => {
      if (params && isSubscribed) listener({ error: null, params })
    }
    void getInitialLink().then(url => {
      const params = readParams(url)
      tell(params && { ...params, '+rn_cached_initial_event': true })
    })
    const stopListening = onLink(url => tell(readParams(url)))
    return () => {
      isSubscribed = false
      stopListening()
    }
  },
  /** Parameters of the link that brought the user to the app; an empty record without one. */
  getLatestReferringParams: async () => readParams(await getInitialLink()) ?? {},
  logCustomEvent: (name: string) => log('logCustomEvent', { name }),
  setIdentity: (userId: string) => log('setIdentity', { userId }),
  logout: () => log('logout'),
}
