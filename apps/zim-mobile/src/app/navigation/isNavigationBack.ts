import type { NavigationStateLike } from '@veltra/navigation/routeHelpers'

/** Whether the change leads back to an earlier screen. A tab further left is no earlier one. */
export const isNavigationBack = (state?: NavigationStateLike, previous?: NavigationStateLike): boolean => {
  if (state?.index === undefined || previous?.index === undefined) return false
  if (state.index !== previous.index) return state.index < previous.index && state.type !== 'tab'
  return isNavigationBack(state.routes[state.index]?.state, previous.routes[previous.index]?.state)
}
