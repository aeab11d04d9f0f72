import { useNavigation, useRoute } from '@react-navigation/native'

/** The screen that lies beneath this one in its stack. */
export const usePreviousRouteName = () => {
  const { key } = useRoute()
  const { routes = [] } = useNavigation().getState() ?? {}
  return routes[routes.findIndex(route => route.key === key) - 1]?.name
}
