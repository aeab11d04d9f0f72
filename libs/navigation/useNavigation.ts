import {
  useNavigation as useKitNavigation,
  type NavigationProp,
  type ParamListBase,
} from '@react-navigation/native'
import type { ParamsArgument } from './RouteParams'
import type { Routes } from './Routes'
import { navigateAction } from './navigationService'

/** The navigation of the screen around, with a `navigate` that returns to a screen that is open already. */
export const useNavigation = () => {
  const navigation = useKitNavigation<NavigationProp<ParamListBase>>()
  return {
    navigate: <Name extends Routes>(name: Name, ...[params]: ParamsArgument<Name>) =>
      navigation.dispatch(navigateAction(name, params)),
    goBack: () => navigation.goBack(),
    canGoBack: () => navigation.canGoBack(),
    setParams: (params: object) => navigation.setParams(params as never),
  }
}
