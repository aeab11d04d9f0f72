import { useNavigationState, useRoute } from '@react-navigation/native'

/** Whether the stack around began with this screen. */
export const useIsFirstScreen = () => {
  const { key } = useRoute()
  return useNavigationState(({ routes }) => routes[0]?.key === key)
}
