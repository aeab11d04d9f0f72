import { NavigationRouteContext, StackActions, useNavigation } from '@react-navigation/native'
import type { NavigationProp, ParamListBase } from '@react-navigation/native'
import { use } from 'react'
import { navigatorRef, showStart } from './navigationService'
import type { NavigationStateLike } from './routeHelpers'

type Navigation = NavigationProp<ParamListBase>

/** The route that shows a stack. Only the state of the root holds the states of those within. */
const findHolder = (stack: string, state: NavigationStateLike | undefined): string | undefined => {
  for (const route of state?.routes ?? []) {
    const holder = route.state?.key === stack ? route.key : findHolder(stack, route.state)
    if (holder) return holder
  }
  return undefined
}

const getHolder = (stack: string) => findHolder(stack, navigatorRef.current?.getRootState())

/** The last screen of a stack takes the stack with it. */
const closeRoute = (navigation: Navigation | undefined, key: string, count = 1) => {
  const stack = navigation?.getState()
  const place = stack?.routes.findIndex(route => route.key === key) ?? -1
  if (!navigation || stack?.type !== 'stack' || place < 0) return
  if (place > 0) return navigation.dispatch({ ...StackActions.pop(count), source: key, target: stack.key })
  if (stack.routes.length > 1) return
  const holder = getHolder(stack.key)
  if (holder) closeRoute(navigation.getParent<Navigation>(), holder)
}

/**
 * Closes the screen around, for what ends while the user may have gone elsewhere: what lies above stays open, and once the
 * screen is gone nothing happens. A panel may take along the screen below that it belongs to.
 */
export const useLeaveScreen = (count = 1) => {
  const navigation = useNavigation<Navigation>()
  const key = use(NavigationRouteContext)?.key
  return () => key && closeRoute(navigation, key, count)
}

/**
 * Closes the stack around in the same way, also after the screen itself: for a panel that has to be gone before the flow is
 * that it asks about. A flow may lie in another, and end that as well.
 */
export const useLeaveFlow = (levels: 1 | 2 = 1) => {
  const own = useNavigation<Navigation>()
  const inner = (levels === 2 && own.getParent<Navigation>()) || own
  return () => {
    const holder = getHolder(inner.getState().key)
    const parent = inner.getParent<Navigation>()
    if (!holder || !parent) return
    if (parent.canGoBack()) closeRoute(parent, holder)
    else showStart()
  }
}
