import { getInitialLink } from '@veltra/platform/links'
import { Routes } from './Routes'

export interface RouteRecord {
  key?: string
  name: string
  params?: object
  state?: NavigationStateLike
}

/** A navigation state as React Navigation gives it, also while it is still incomplete. */
export interface NavigationStateLike {
  key?: string
  index?: number
  type?: string
  routeNames?: readonly string[]
  routes: readonly RouteRecord[]
}

/** A state that React Navigation has not completed has no index: its last route is the one to show. */
export const getFocusedRoute = ({ routes, index = routes.length - 1 }: NavigationStateLike) => routes[index]

/** The deepest focused route. */
export const getCurrentNavigationRoute = (state: NavigationStateLike): RouteRecord | undefined => {
  const route = getFocusedRoute(state)
  return route?.state ? getCurrentNavigationRoute(route.state) : route
}

/** What lies beneath the current route. Tabs lie beside each other. */
export const getRouteBelow = ({ routes, type, ...state }: NavigationStateLike): RouteRecord | undefined => {
  const index = state.index ?? routes.length - 1
  const nested = routes[index]?.state
  return (nested && getRouteBelow(nested)) ?? (type === 'tab' ? undefined : routes[index - 1])
}

/** The first route of that name, depth first. */
export const getRouteState = (state: NavigationStateLike | undefined, name: string): RouteRecord | null => {
  for (const route of state?.routes ?? []) {
    if (route.name === name) return route
    const nested = getRouteState(route.state, name)
    if (nested) return nested
  }
  return null
}

const LAUNCH_ROUTES = [
  ['goToPair', Routes.AssetPairDetails],
  ['goToMarkets', Routes.MarketsMarkets],
  ['goToBalances', Routes.Balances],
] as const

const namedRoute = (name: Routes): RouteRecord => ({ key: name, name })

/** The current route, or the one that the link which launched the app is about to open. */
export const getAsyncCurrentNavigationRoute = async (state: NavigationStateLike): Promise<RouteRecord> => {
  const url = await getInitialLink()
  const launched = LAUNCH_ROUTES.find(([word]) => url?.includes(word))
  if (launched) return namedRoute(launched[1])
  return getCurrentNavigationRoute(state) ?? namedRoute(Routes.MarketsWatchlist)
}

/** Whether a screen of this name is in one of these stacks, open or not. */
export const isOffered = (state: NavigationStateLike | undefined, name: string): boolean =>
  !!state && (!!state.routeNames?.includes(name) || state.routes.some(route => isOffered(route.state, name)))
