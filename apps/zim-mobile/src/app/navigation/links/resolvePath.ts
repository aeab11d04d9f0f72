import {
  findFocusedRoute,
  getStateFromPath as resolveByLinks,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native'
import { NO_INSTRUMENT } from '@veltra/navigation/Link'
import { Routes } from '@veltra/navigation/Routes'
import { LINKS, resolveAlias } from './table'

type Options = Parameters<typeof resolveByLinks>[1]

const PANELS = new Set<string>(LINKS.filter(({ isPanel }) => isPanel).map(({ to }) => to))
const SECRETS = new Map(LINKS.map(({ path, secret }) => [path, secret]))

/** Futures markets are named with their instrument, all others never have one. */
const resolveMarket = (path: string) => {
  const [, ...parts] = path.split('/')
  const isFutures = parts[0] === 'futures'
  const [base, quote, instrument] = isFutures ? parts.slice(1) : [parts[0], parts[1], NO_INSTRUMENT]
  return base && quote && instrument ? `goToPair/${base}/${quote}/${instrument}` : undefined
}

/** What a query says becomes a screen's parameters, so only the one that the link needs gets through. */
const keepSecret = (path: string, query: string) => {
  const name = SECRETS.get(path)
  const value = name && new URLSearchParams(query).get(name)
  return value ? `${path}?${new URLSearchParams({ [name]: value }).toString()}` : path
}

/** The screens that a path opens; undefined for a path that leads nowhere. */
export const resolvePath = (
  address: string,
  options: Options,
  isSignedIn: boolean,
): PartialState<NavigationState> | undefined => {
  const [fullPath = '', query = ''] = address.split('#', 1).join('').split('?')
  const path = fullPath.replace(/^\/+|\/+$/g, '')
  const target = path.startsWith('goToPair') ? resolveMarket(path) : resolveAlias(path, isSignedIn)
  if (!target) return undefined
  const own = { screens: {}, ...options, initialRouteName: undefined }
  const state = resolveByLinks(keepSecret(target, query), own)
  if (!state) return undefined
  // A browser would go on showing the path that it came with, secrets included.
  const route = findFocusedRoute(state)
  if (route && 'path' in route) Object.assign(route, { path: undefined })
  return route && PANELS.has(route.name)
    ? { index: 1, routes: [{ name: Routes.Root }, ...state.routes] }
    : state
}
