import {
  StackActions,
  useNavigation,
  useRoute,
  type NavigationProp,
  type ParamListBase,
} from '@react-navigation/native'

type Navigation = NavigationProp<ParamListBase>

/** The last screen of a stack takes the stack with it. */
const closeRoute = (navigation: Navigation | undefined, key: string) => {
  const stack = navigation?.getState()
  const place = stack?.routes.findIndex(route => route.key === key) ?? -1
  if (!navigation || stack?.type !== 'stack' || place < 0) return
  if (place > 0) return navigation.dispatch({ ...StackActions.pop(), source: key, target: stack.key })
  if (stack.routes.length > 1) return
  const parent = navigation.getParent<Navigation>()
  const holder = parent?.getState().routes.find(({ state }) => state?.key === stack.key)
  if (holder) closeRoute(parent, holder.key)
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
