import { areNoticesHeld } from '@veltra/navigation/heldNotices'
import { whenReady } from '@veltra/navigation/navigationService'
import { APP_SCHEME } from '@veltra/platform/appScheme'
import { attribution, type AttributionParams } from '@veltra/platform/attribution'
import { customerMessaging } from '@veltra/platform/customerMessaging'
import { getInitialLink, onLink } from '@veltra/platform/links'
import { isAndroid } from '@veltra/platform/os'
import { readOwnLink } from './ownLinks'
import { trackUrls } from './trackUrls'

/** The service tells of one link more than once; this marks the copies. */
const REPEATED = isAndroid ? '+referrer' : '$ios_passive_deepview'

const textOf = (value: unknown) => (typeof value === 'string' && value ? value : undefined)

const getAppLink = (params: AttributionParams) => {
  const path = textOf(params.$deeplink_path)
  return path && !params[REPEATED] ? APP_SCHEME + path : undefined
}

const getApprovalCode = (link: string) => {
  const [path = '', query] = link.split('#', 1).join('').split('?')
  const codes = new URLSearchParams(query).getAll('code')
  return `/${path}`.endsWith('/new-device-sign-in/zim') && codes.length === 1 ? codes[0] : undefined
}

/** Where links come from: the phone, the attribution service and the customer messages. */
export const createLinkSource = (approveDevice: (code: string) => void, keepLink: (url: string) => void) => {
  let lastUrl: string | undefined

  /** The phone tells of the attribution service's links, too, but only the service knows where they lead. */
  const listen = (hear: (url: string) => void) => {
    const stopListening = onLink(hear)
    const unsubscribe = attribution.subscribe(({ error, params }) => {
      if (error || !params) return
      const appLink = params['+rn_cached_initial_event'] ? undefined : getAppLink(params)
      const otherLink = isAndroid ? textOf(params['+non_branch_link']) : undefined
      const url = appLink ?? (otherLink === lastUrl ? undefined : otherLink)
      if (url) hear(url)
    })
    return () => {
      stopListening()
      unsubscribe()
    }
  }

  // While the app is locked, there are no screens yet that a link could open.
  let waiting: string | undefined
  const stopWaiting = listen(url => (waiting = url))

  /** What a link does besides opening a screen. */
  const handleUrl = (url: string | null) => {
    if (!url) return
    lastUrl = url
    const link = readOwnLink(url)
    if (link === undefined) return
    trackUrls(link)
    const code = getApprovalCode(link)
    if (code) approveDevice(code)
    keepLink(url)
  }

  return {
    /** The link that opened the app, or that came while it was locked, if there is one. */
    getInitialURL: async () => {
      const params = await attribution.getLatestReferringParams()
      const attributed = getAppLink(params) ?? textOf(params['+non_branch_link'])
      const url = waiting ?? attributed ?? (await getInitialLink())
      waiting = undefined
      handleUrl(url)
      if (!attributed) handleUrl(await customerMessaging.getInitialUrl())
      return url
    },

    subscribe: (openLink: (url: string) => void) => {
      stopWaiting()
      const open = async (url: string) => {
        // React Navigation listens before it has screens, and drops what comes until then.
        await whenReady()
        // A link can be followed again, while nobody would hear a second time what the screen waits for.
        if (!areNoticesHeld()) openLink(url)
      }
      return listen(url => {
        handleUrl(url)
        void open(url)
      })
    },
  }
}
