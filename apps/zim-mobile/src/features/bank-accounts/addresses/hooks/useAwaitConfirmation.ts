import { CommonActions, useNavigation } from '@react-navigation/native'
import type { ParamsOf } from '@veltra/navigation/RouteParams'
import { Routes } from '@veltra/navigation/Routes'

/**
 * Gives what tells the user that a mail waits. The steps that led here leave the stack, so that nobody gets back into what is
 * over.
 */
export const useAwaitConfirmation = (steps: readonly Routes[]) => {
  const navigation = useNavigation()
  return (params: ParamsOf<Routes.AddressConfirmation>) =>
    navigation.dispatch(state => {
      const kept = state.routes.filter(({ name }) => !steps.includes(name as Routes))
      const routes = [...kept, { name: Routes.AddressConfirmation, params }]
      return CommonActions.reset({ ...state, routes, index: routes.length - 1 })
    })
}
