import { StackActions, useNavigation, useRoute } from '@react-navigation/native'

/**
 * Closes the screen around, for what ends while the user may have gone elsewhere: what lies above stays open, and once the
 * screen is gone nothing happens.
 */
export const useLeaveScreen = () => {
  const navigation = useNavigation()
  const { key } = useRoute()
  return () => {
    const stack = navigation.getState()
    const place = stack?.routes.findIndex(route => route.key === key) ?? -1
    if (!stack || place < 1) return
    navigation.dispatch({ ...StackActions.pop(), source: key, target: stack.key })
  }
}
