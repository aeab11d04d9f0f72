import {
  StackRouter,
  type NavigationAction,
  type ParamListBase,
  type StackNavigationState,
  type StackRouterOptions,
} from '@react-navigation/native'

type State = StackNavigationState<ParamListBase>

/**
 * A browser's history holds states from before the user signed in or out, when other screens were offered. React Navigation
 * takes such a state only when it is told to read it anew, and the back button would do nothing.
 */
const readAnew = (action: NavigationAction, { routeNames }: State): NavigationAction => {
  const payload = action.payload as State | undefined
  if (action.type !== 'RESET' || payload?.stale !== false) return action
  if (routeNames.join() === payload.routeNames.join()) return action
  const routes = payload.routes.filter(({ name }) => routeNames.includes(name))
  return { ...action, payload: { routes, stale: true } }
}

export const createRouter = (options: StackRouterOptions): ReturnType<typeof StackRouter> => {
  const router = StackRouter(options)
  return {
    ...router,
    getStateForAction: (state, action, config) =>
      router.getStateForAction(state, readAnew(action, state) as typeof action, config),
  }
}
