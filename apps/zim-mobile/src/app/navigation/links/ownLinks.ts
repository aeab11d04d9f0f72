import { buildConfig } from '@veltra/framework/buildConfig'
import { APP_SCHEME } from '@veltra/platform/appScheme'
import { pageOrigin } from '@veltra/platform/links'

const SITE = buildConfig.VELTRA_URL
export const LINK_PREFIXES = [
  APP_SCHEME,
  SITE,
  SITE.replace('://', '://www.'),
  ...(pageOrigin ? [pageOrigin] : []),
]

/**
 * What a link to the app says after its scheme or site. Undefined for all others, also for those whose site only begins
 * like ours.
 */
export const readOwnLink = (url: string) => {
  const prefix = LINK_PREFIXES.find(
    start => url.startsWith(start) && (start === APP_SCHEME || /^([/?#]|$)/.test(url.slice(start.length))),
  )
  return prefix === undefined ? undefined : url.slice(prefix.length)
}
