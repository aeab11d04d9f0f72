import {
  StackActions,
  useNavigation,
  useRoute,
  type NavigationProp,
  type ParamListBase,
} from '@react-navigation/native'

import { navigatorRef } from './navigationService'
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

/** The last screen of a stack takes the stack with it. */
const closeRoute = (navigation: Navigation | undefined, key: string) => {
  const stack = navigation?.getState()
  const place = stack?.routes.findIndex(route => route.key === key) ?? -1
  if (!navigation || stack?.type !== 'stack' || place < 0) return
  if (place > 0) return navigation.dispatch({ ...StackActions.pop(), source: key, target: stack.key })
  if (stack.routes.length > 1) return
  const holder = findHolder(stack.key, navigatorRef.current?.getRootState())
  if (holder) closeRoute(navigation.getParent<Navigation>(), holder)
}

/**
 * Closes the screen around, for what ends while the user may have gone elsewhere: what lies above stays open, and once the
 * screen is gone nothing happens.
 */
export const useLeaveScreen = () => {
  const navigation = useNavigation<Navigation>()
  const { key } = useRoute()
  return () => closeRoute(navigation, key)
}
