import { buildConfig } from '@veltra/framework/buildConfig'
import { APP_SCHEME } from '@veltra/platform/appScheme'

const SITE = buildConfig.VELTRA_URL
export const LINK_PREFIXES = [APP_SCHEME, SITE, SITE.replace('://', '://www.')]

/**
 * What a link to the app says after its scheme or site. Undefined for all others, also for those whose site only begins
 * like ours.
 */
export const readOwnLink = (url: string) => {
  const prefix = LINK_PREFIXES.find(start => url.startsWith(start))
  if (prefix === undefined) return undefined
  const rest = url.slice(prefix.length)
  return prefix === APP_SCHEME || /^([/?#]|$)/.test(rest) ? rest : undefined
}
