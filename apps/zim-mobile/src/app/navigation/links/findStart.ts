import type { NavigationState, PartialState } from '@react-navigation/native'
import { navigatorRef } from '@veltra/navigation/navigationService'
import type { NavigationStateLike } from '@veltra/navigation/routeHelpers'
import { Routes } from '@veltra/navigation/Routes'

/** The first screen of each stack and the first tab, which stay as they are where they are open. */
const takeFirst = ({ type, routes }: NavigationStateLike): PartialState<NavigationState> => {
  const [first, ...others] = routes.map(({ state, ...route }) => ({
    ...route,
    ...(state && { state: takeFirst(state) }),
  }))
  return {
    index: 0,
    routes: first ? [first, ...(type === 'tab' ? others : [])] : [],
  } as PartialState<NavigationState>
}

/**
 * Where a page without an address begins. The browser's way back leads there from a page that was loaded anew, which knows
 * of those before it only the addresses.
 */
export const findStart = () => {
  const routes = navigatorRef.current?.getRootState()?.routes
  return takeFirst({ routes: [routes?.find(({ name }) => name === Routes.Root) ?? { name: Routes.Root }] })
}
