import { getScreens } from './holders'
import { getFocusedRoute, type NavigationStateLike, type RouteRecord } from './routeHelpers'

const CARD = 'card'

const getOwn = ({ name }: RouteRecord) => getScreens().get(name)?.presentation

/** How the native stack shows a screen: above a modal one, those that ask for nothing are modal too. */
export const getPresentation = (routes: readonly RouteRecord[], index: number) => {
  const route = routes[index]
  if (!route || index === 0) return CARD
  const isAboveModal = routes.slice(0, index).some(below => (getOwn(below) ?? CARD) !== CARD)
  return getOwn(route) ?? (isAboveModal ? 'modal' : CARD)
}

const COVERS: Partial<Record<string, boolean>> = { modal: false, fullScreenModal: true }

/** Whether iPhones show a sheet, or a panel above one, which leaves a dark strip behind the status bar. */
export const isOnSheet = (state: NavigationStateLike, isWithinSheet = false): boolean => {
  const { type, routes, index = routes.length - 1 } = state
  const focused = getFocusedRoute(state)
  return routes.slice(0, index + 1).reduce((isSheet, route, place) => {
    // Tabs lie beside each other.
    if (type === 'tab' && route !== focused) return isSheet
    const covers = COVERS[getPresentation(routes, place)]
    const isOwnSheet = covers === undefined ? isSheet : !covers
    return route.state ? isOnSheet(route.state, isOwnSheet) : isOwnSheet
  }, isWithinSheet)
}
