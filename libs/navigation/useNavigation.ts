import {
  CommonActions,
  StackActions,
  useNavigation as useReactNavigation,
  type NavigationProp,
  type ParamListBase,
} from '@react-navigation/native'
import { goInSteps } from './goInSteps'
import { createNavigateAction } from './navigateAction'
import { navigationService, navigatorRef, showStart } from './navigationService'
import type { ParamsArgument, RouteName } from './RouteParams'
import type { RouteRecord } from './routeHelpers'
import { finishStack } from './stack/finishedStacks'
import { useCommand } from './useCommand'

/**
 * The navigation of the screen around, with a `navigate` that returns to a screen that is open already. Its commands work
 * while the screen is in front, so that of two in a row the second is dropped.
 */
export const useNavigation = () => {
  const navigation = useReactNavigation<NavigationProp<ParamListBase>>()
  const command = useCommand()
  return {
    navigate: <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) =>
      command(`open ${name}`, () =>
        goInSteps({
          navigator: navigatorRef,
          name,
          go: () =>
            navigation.dispatch(createNavigateAction(navigatorRef.current?.getRootState(), name, params)),
          goLater: () =>
            navigationService.navigateWithOptions(
              createNavigateAction(navigatorRef.getRootState(), name, params),
            ),
        }),
      ),
    /** Opens one more screen of a kind that may be open already. */
    push: <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) =>
      command(`open ${name}`, () => navigation.dispatch(StackActions.push(name, params))),
    replace: <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) =>
      command(`give way to ${name}`, () => navigation.dispatch(StackActions.replace(name, params))),
    /** Leaves nothing else in the stack around, so that nobody gets back to what is over. */
    resetTo: <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) =>
      command(`give way to ${name}`, () => {
        finishStack(navigation.getState().key)
        navigation.reset({ index: 0, routes: [{ name, params }] })
      }),
    /** Leads to the start of the app from a screen that a link has opened alone. */
    goBack: () => command('go back', () => (navigation.canGoBack() ? navigation.goBack() : showStart())),
    /** Ends a flow from any of its screens: leaves the whole stack around, for the start where nothing lies beneath it. */
    closeFlow: () =>
      command('close its flow', () => {
        const flow = navigation.getParent()
        if (flow?.canGoBack()) flow.goBack()
        else showStart()
      }),
    /** Puts other screens in the place of those of the stack around, the last one on top. */
    setRoutes: (change: (routes: readonly RouteRecord[]) => readonly RouteRecord[]) =>
      command('change its stack', () =>
        navigation.dispatch(state => {
          const routes = change(state.routes) as typeof state.routes
          return CommonActions.reset({ ...state, routes, index: routes.length - 1 })
        }),
      ),
    canGoBack: () => navigation.canGoBack(),
    isInFront: navigation.isFocused,
    getState: navigation.getState,
    addListener: navigation.addListener,
    setParams: (params: object) => navigation.setParams(params as never),
  }
}
