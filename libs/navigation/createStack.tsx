import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import type { ComponentType } from 'react'
import { registerScreens } from './holders'
import { noHeadersOption } from './layouts'
import type { Routes } from './Routes'
import { createStackNavigator } from './stack/createStackNavigator'

export type StackScreen = readonly [
  name: string,
  component: ComponentType,
  options?: NativeStackNavigationOptions,
]

type StackProps = {
  initialRouteName?: Routes
  /** Screens that are not offered now. */
  without?: readonly Routes[]
  /** Screens that are known only while the app runs. */
  more?: readonly StackScreen[]
}

/**
 * A stack from the table of its screens; the first one is where it starts.
 *
 *   export const TransferStackComponent = createStack(Routes.Transfer, [
 *     [Routes.TransferSelectAsset, TransferSelectAsset],
 *     [Routes.TransferAmount, TransferAmount],
 *   ])
 */
export const createStack = (
  /** The route that shows this stack; null for the root stack. */
  holder: string | null,
  screens: readonly StackScreen[],
  screenOptions: NativeStackNavigationOptions = noHeadersOption,
) => {
  const { Navigator, Screen } = createStackNavigator()
  registerScreens(
    holder,
    screens.map(([name]) => name),
  )
  return ({ initialRouteName, without = [], more = [] }: StackProps) => {
    const offered = screens.filter(([name]) => !without.some(hidden => hidden === name))
    return (
      <Navigator initialRouteName={initialRouteName} screenOptions={screenOptions}>
        {[...offered, ...more].map(([name, component, options]) => (
          <Screen key={name} name={name} component={component} options={options} />
        ))}
      </Navigator>
    )
  }
}
