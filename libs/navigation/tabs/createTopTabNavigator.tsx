/*
 * Shows one of several tabs below a bar and moves between them by the bar, by a swipe or when the
 * parent asks for another initial route. All three end in the router's state, whose focused key
 * decides what is displayed. Opened tabs stay mounted, so coming back to one finds it as it was.
 */
import {
  createNavigatorFactory,
  TabRouter,
  useNavigationBuilder,
  type DefaultNavigatorOptions,
  type EventMapBase,
  type NavigationHelpers,
  type ParamListBase,
  type TabActionHelpers,
  type TabNavigationState,
  type TabRouterOptions,
  type TypedNavigator,
} from '@react-navigation/native'
import { useEffect, useRef, useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { SwipeBetweenTabs } from './SwipeBetweenTabs'

type State = TabNavigationState<ParamListBase>

/** What the bar of such tabs gets. */
export interface TopTabBarProps {
  state: State
  navigation: NavigationHelpers<ParamListBase, EventMapBase>
}

type Props = TabRouterOptions &
  DefaultNavigatorOptions<ParamListBase, string | undefined, State, object, EventMapBase, unknown> & {
    tabBar: (props: TopTabBarProps) => ReactNode
  }

/** Tabs within a screen, below their bar. Each screen is made when it is first opened, and stays. */
const TopTabNavigator = ({ tabBar, ...props }: Props) => {
  const { state, descriptors, navigation, render } = useNavigationBuilder<
    State,
    TabRouterOptions,
    TabActionHelpers<ParamListBase>,
    object,
    EventMapBase
  >(TabRouter, props)

  const focusedKey = state.routes[state.index]?.key ?? ''
  const [opened, setOpened] = useState([focusedKey])
  // Runs during render, so a tab that is focused for the first time is mounted in the same commit;
  // the check keeps a key from being added twice.
  if (!opened.includes(focusedKey)) setOpened([...opened, focusedKey])

  // A screen that is returned to may be asked for another of its tabs.
  const { initialRouteName: asked } = props
  // Starts with the first request, as the router already opens that tab by itself and needs no
  // jump.
  const lastAsked = useRef(asked)
  const showAsked = useEffectEvent(() => {
    // Only a changed request jumps. After a request for B the user may swipe to C, and a further
    // render that still asks for B leaves C open. A request that is dropped is noted too, so
    // asking for B again later does jump.
    if (asked && asked !== lastAsked.current) navigation.jumpTo(asked)
    lastAsked.current = asked
  })
  useEffect(() => showAsked(), [asked])

  const move = (step: number) => {
    // At either end there is no such route: from index 0 a step of -1 finds undefined, and the
    // swipe does nothing.
    const next = state.routes[state.index + step]
    if (next) navigation.jumpTo(next.name)
  }

  // The bar lies outside the swipe area, so a pan that begins on it doesn't change the tab.
  return render(
    <View style={styles.fill}>
      {tabBar({ state, navigation })}
      <SwipeBetweenTabs onSwipe={move}>
        <View style={styles.fill}>
          {state.routes.map(
            ({ key }) =>
              opened.includes(key) && (
                <View key={key} style={key === focusedKey ? styles.fill : styles.hidden}>
                  {descriptors[key]?.render()}
                </View>
              ),
          )}
        </View>
      </SwipeBetweenTabs>
    </View>,
  )
}

/**
 * Exists for the types alone: it gives the factory's result the state and props of this navigator.
 */
interface TypeBag {
  ParamList: ParamListBase
  NavigatorID: string | undefined
  State: State
  ScreenOptions: object
  EventMap: EventMapBase
  NavigationList: Record<string, unknown>
  Navigator: typeof TopTabNavigator
}

export const createTopTabNavigator = createNavigatorFactory(
  TopTabNavigator,
) as unknown as () => TypedNavigator<TypeBag, undefined>

/**
 * Hiding by display keeps a tab mounted. There is no Sight around it, so useSight in a tab tells
 * about the screen around, not about which tab is open.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  hidden: { display: 'none' },
})
