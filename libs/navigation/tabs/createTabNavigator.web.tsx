/*
 * Draws the opened tabs on top of each other, with the given bar below them. The router's state
 * says which tab has the focus, and the list of opened keys says which ones are mounted at all. A
 * tab that loses the focus keeps its state but is not displayed, and its Sight tells the streams
 * within to rest.
 */
import type {
  BottomTabBarProps,
  BottomTabNavigationEventMap,
  BottomTabNavigationOptions,
  createBottomTabNavigator,
} from '@react-navigation/bottom-tabs'
import {
  createNavigatorFactory,
  TabRouter,
  useNavigationBuilder,
  useTheme,
  type DefaultNavigatorOptions,
  type ParamListBase,
  type TabActionHelpers,
  type TabNavigationState,
  type TabRouterOptions,
} from '@react-navigation/native'
import { useState, type ReactNode } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Sight } from '../sight'
import { sceneStyle, stackStyle } from '../stack/styles.web'

type State = TabNavigationState<ParamListBase>

type Props = TabRouterOptions &
  DefaultNavigatorOptions<
    ParamListBase,
    string | undefined,
    State,
    BottomTabNavigationOptions,
    BottomTabNavigationEventMap,
    unknown
  > & { tabBar: (props: BottomTabBarProps) => ReactNode }

/** The phones' tabs without the headers, sidebars and animations of React Navigation, which the app has no use for. */
const TabNavigator = ({ tabBar, ...props }: Props) => {
  // Colours the whole navigator, bar included, while the single tabs stay without a background.
  const { background } = useTheme().colors
  const insets = useSafeAreaInsets()
  const { state, descriptors, navigation, render } = useNavigationBuilder<
    State,
    TabRouterOptions,
    TabActionHelpers<ParamListBase>,
    BottomTabNavigationOptions,
    BottomTabNavigationEventMap
  >(TabRouter, props)

  // A tab's screen is made when it is first opened, and stays.
  const focusedKey = state.routes[state.index]?.key ?? ''
  const [opened, setOpened] = useState([focusedKey])
  // Set while rendering, so React starts over and the new tab is there in the same commit. With A
  // opened and B focused the list becomes A, B; going back to A changes nothing, so the loop ends.
  if (!opened.includes(focusedKey)) setOpened([...opened, focusedKey])

  return render(
    <div style={{ ...sceneStyle({}), background }}>
      <div style={stackStyle}>
        {state.routes.map(
          ({ key }) =>
            opened.includes(key) && (
              <div key={key} style={sceneStyle({ isHidden: key !== focusedKey })}>
                <Sight isHidden={key !== focusedKey}>{descriptors[key]?.render()}</Sight>
              </div>
            ),
        )}
      </div>
      {tabBar({ state, descriptors, navigation, insets } as unknown as BottomTabBarProps)}
    </div>,
  )
}

/**
 * Typed as the library's own navigator. The options of the tabs aren't read here, but reach the
 * bar through the descriptors.
 */
export const createTabNavigator: typeof createBottomTabNavigator = createNavigatorFactory(TabNavigator)
