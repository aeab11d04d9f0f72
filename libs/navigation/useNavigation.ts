import {
  StackActions,
  useNavigation as useReactNavigation,
  type NavigationProp,
  type ParamListBase,
} from '@react-navigation/native'
import { goInSteps } from './goInSteps'
import { createNavigateAction } from './navigateAction'
import { navigationService, navigatorRef } from './navigationService'
import type { ParamsArgument, RouteName } from './RouteParams'
import { finishStack } from './stack/finishedStacks'

/** The navigation of the screen around, with a `navigate` that returns to a screen that is open already. */
export const useNavigation = () => {
  const navigation = useReactNavigation<NavigationProp<ParamListBase>>()
  return {
    navigate: <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) =>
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
    /** Opens one more screen of a kind that may be open already. */
    push: <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) =>
      navigation.dispatch(StackActions.push(name, params)),
    replace: <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) =>
      navigation.dispatch(StackActions.replace(name, params)),
    /** Leaves nothing else in the stack around, so that nobody gets back to what is over. */
    resetTo: <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) => {
      finishStack(navigation.getState().key)
      navigation.reset({ index: 0, routes: [{ name, params }] })
    },
    goBack: () => navigation.goBack(),
    canGoBack: () => navigation.canGoBack(),
    setParams: (params: object) => navigation.setParams(params as never),
  }
}
