import { StackActions } from '@react-navigation/native'
import type { ParamsArgument } from '@veltra/navigation/RouteParams'
import { navigationService, navigatorRef } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'

/**
 * Opens a flow that brings money to the futures wallet. It can take the place of the introduction to futures, which has
 * served its end; any other screen stays, to be returned to.
 */
export const openFunding = <Name extends Routes.Funding | Routes.Transfer>(
  replaceCurrentScreen: boolean | undefined,
  name: Name,
  ...args: ParamsArgument<Name>
) => {
  const root = navigatorRef.current?.getRootState()
  if (replaceCurrentScreen && root?.routes.at(-1)?.name === Routes.FuturesFTUE) {
    navigationService.navigateWithOptions({ ...StackActions.replace(name, args[0]), target: root.key })
  } else navigationService.navigate(name, ...args)
}
