import {
  CommonActions,
  StackActions,
  useNavigation as useReactNavigation,
  type NavigationProp,
  type ParamListBase,
} from '@react-navigation/native'
import { closeThen } from './closeThen'
import { goInSteps } from './goInSteps'
import { createNavigateAction } from './navigateAction'
import { navigationService, navigatorRef, showStart } from './navigationService'
import { isNextStep } from './nextStep'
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
  /** Leads to the start of the app from a screen that a link has opened alone. */
  const goBack = () => command('go back', () => (navigation.canGoBack() ? navigation.goBack() : showStart()))
  return {
    navigate: <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) => {
      if (isNextStep()) return navigationService.navigate(name, ...([params] as ParamsArgument<Name>))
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
      )
    },
    /** Opens one more screen of a kind that may be open already. */
    push: <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) =>
      command(`open ${name}`, () => navigation.dispatch(StackActions.push(name, params))),
    replace: <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) => {
      const action = StackActions.replace(name, params)
      if (isNextStep()) return navigationService.navigateWithOptions(action)
      command(`give way to ${name}`, () => navigation.dispatch(action))
    },
    /** Leaves nothing else in the stack around, so that nobody gets back to what is over. */
    resetTo: <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) =>
      command(`give way to ${name}`, () => {
        finishStack(navigation.getState().key)
        navigation.reset({ index: 0, routes: [{ name, params }] })
      }),
    goBack,
    /**
     * Closes the screen, and then takes the next step, in which `navigate` and `replace` work for the screen below. Nothing
     * follows when something else has opened meanwhile.
     */
    leadOn: (next: () => void) => {
      // A second press would close what lies below as well.
      if (!navigation.isFocused()) return
      closeThen(goBack, next)
    },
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
