import type { ParamsOf } from '@veltra/navigation/RouteParams'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'

/**
 * Gives what tells the user that a mail waits. The steps that led here leave the stack, so that nobody gets back into what is
 * over.
 */
export const useAwaitConfirmation = (steps: readonly Routes[]) => {
  const { setRoutes } = useNavigation()
  return (params: ParamsOf<Routes.AddressConfirmation>) =>
    setRoutes(routes => [
      ...routes.filter(({ name }) => !steps.includes(name as Routes)),
      { name: Routes.AddressConfirmation, params },
    ])
}
