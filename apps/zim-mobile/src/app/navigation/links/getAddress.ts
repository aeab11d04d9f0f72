import { getFocusedRoute, type NavigationStateLike, type RouteRecord } from '@veltra/navigation/routeHelpers'
import type { Link } from '@veltra/navigation/Link'
import { LINKS } from './table'

const BY_SCREEN = new Map<string, Link>(
  LINKS.flatMap(link => [link.to, ...(link.standsFor ? [link.standsFor] : [])].map(name => [name, link])),
)

/** Fills in the parameters of the path; undefined when one that it needs is missing. */
const fillPath = (path: string, params: Record<string, unknown>) => {
  const parts = path.split('/').map(part => {
    if (!part.startsWith(':')) return part
    const value = params[part.replace(/[:?]/g, '')]
    return value === undefined || value === null
      ? part.endsWith('?') && ''
      : encodeURIComponent(String(value))
  })
  return parts.includes(false) ? undefined : parts.filter(Boolean).join('/')
}

const getOwnAddress = ({ path, secret, getAddress }: Link, params: Record<string, unknown>) => {
  if (getAddress) return getAddress(params)
  return secret ? undefined : fillPath(path, params)
}

const findAddress = (state: NavigationStateLike): string | undefined => {
  const { index = state.routes.length - 1, routes } = state
  const shown = state.type === 'tab' ? [getFocusedRoute(state)] : routes.slice(0, index + 1).toReversed()
  for (const route of shown as RouteRecord[]) {
    const link = BY_SCREEN.get(route.name)
    const address =
      (route.state && findAddress(route.state)) ??
      (link && getOwnAddress(link, (route.params ?? {}) as Record<string, unknown>))
    if (address !== undefined) return address
  }
  return undefined
}

/**
 * The address that a browser shows: the link that leads to the screen. Whatever has none keeps the address of the
 * screen below it, so that nothing else of a screen's parameters ever gets into the history.
 */
export const getAddress = (state: NavigationStateLike) => `/${findAddress(state) ?? ''}`
