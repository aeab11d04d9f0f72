import { CommonActions } from '@react-navigation/native'
import { getHolders } from './holders'
import { isOffered, type NavigationStateLike } from './routeHelpers'
import { Routes } from './Routes'

type NestedParams = { screen?: string; params?: object }

/** Also a nested screen is returned to when it is open already. */
const withReturn = (params: NestedParams | undefined): object | undefined =>
  params?.screen ? { ...params, params: withReturn(params.params), pop: true } : params

/**
 * Leads to a screen by its name alone, wherever it lies. A navigator that has not opened yet knows none of its
 * screens; they open through the route that holds it, above the navigator's first screen.
 */
export const createNavigateAction = (
  state: NavigationStateLike | undefined,
  name: string,
  params?: object,
): CommonActions.Action => {
  // A link opens most pages alone. Above them, the start would lead back to what is over.
  if (name === Routes.Root && !params && !state?.routes.some(route => route.name === name)) {
    return CommonActions.reset({ index: 0, routes: [{ name }] })
  }
  const holder = getHolders(name).at(-1)
  return !holder || isOffered(state, name)
    ? CommonActions.navigate(name, withReturn(params), { pop: true })
    : createNavigateAction(state, holder, { screen: name, params, initial: false })
}
