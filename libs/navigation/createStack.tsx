import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { uniqBy } from 'es-toolkit/array'
import type { ComponentType } from 'react'
import { shallowEqual, useSelector } from 'react-redux'
import type { RootState } from '@veltra/framework/state'
import { noteTransitionEnd } from '@veltra/platform/screenTransition'
import { dropSecondTap } from '@veltra/platform/secondTap'
import { registerScreens } from './holders'
import { noHeadersOption } from './layouts'
import { hasWayBack } from './navigationService'
import type { RouteName } from './RouteParams'
import { drawScreen } from './ScreenBoundary'
import { createStackNavigator } from './stack/createStackNavigator'

type Options = NativeStackNavigationOptions & {
  /** For screens that differ by what they show: only one with the same id is returned to, and the others stay open. */
  getId?: (route: { params?: object }) => string | undefined
}

export type StackScreen<Name extends string = RouteName> = readonly [
  name: Name,
  component: ComponentType,
  options?: Options | ((screen: { route: { params?: object } }) => NativeStackNavigationOptions),
  /** For a screen that isn't always there. */
  isOffered?: (state: RootState) => boolean,
]

/**
 * Whatever opens as a sheet or a panel belongs to the root stack. An iPhone drops what one stack presents while something of
 * another is still on its way out, and all that it would present after that.
 */
export type PageScreen = readonly [
  name: RouteName,
  component: ComponentType,
  options?: Options & { presentation?: 'card' },
  isOffered?: StackScreen[3],
]

type StackProps = {
  initialRouteName?: RouteName
  /** Of the first screen. */
  initialParams?: object
  /** Screens that are known only while the app runs. */
  more?: readonly StackScreen<string>[]
}

/** What each navigator of a stack has to be given. */
export const STACK = {
  screenLayout: drawScreen,
  /** A slow phone, or one without animations, tells of it before the code of the screen is there to hear. */
  screenListeners: {
    /** Also when what lay above has gone. */
    focus: () => dropSecondTap(hasWayBack()),
    transitionEnd: ({ target, data }: { target?: string; data: { closing: boolean } }) =>
      target && noteTransitionEnd(target, data.closing),
  },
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
  holder: RouteName | null,
  screens: readonly StackScreen[],
  screenOptions: NativeStackNavigationOptions = noHeadersOption,
) => {
  const { Navigator, Screen } = createStackNavigator()
  registerScreens(holder, screens)
  return ({ initialRouteName, initialParams, more = [] }: StackProps) => {
    const offered = useSelector(
      (state: RootState) => screens.filter(([, , , isOffered]) => isOffered?.(state) ?? true),
      shallowEqual,
    )
    return (
      <Navigator {...STACK} initialRouteName={initialRouteName} screenOptions={screenOptions}>
        {/* The exchange may give two of its screens one name, or a name of ours. */}
        {uniqBy([...offered, ...more], ([name]) => name).map(([name, component, options]) => (
          <Screen
            key={name}
            name={name}
            component={component}
            options={options}
            initialParams={name === initialRouteName ? initialParams : undefined}
            getId={typeof options === 'object' ? options.getId : undefined}
          />
        ))}
      </Navigator>
    )
  }
}
