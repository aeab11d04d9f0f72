import { TabActions } from '@react-navigation/native'
import { useMemo } from 'react'
import type { TopTabBarProps } from './createTopTabNavigator'

interface NavigatorTabBar extends TopTabBarProps {
  /** The labels of the tabs by their route, in order. A route without one has no tab. */
  routeNameTitleMap: Readonly<Record<string, string>>
  trackOnChangeEvent?: (routeName: string) => void
}

/** What a strip of tabs needs to lead through the screens of a navigator. */
export const useNavigatorTabBar = ({
  routeNameTitleMap,
  state,
  navigation,
  trackOnChangeEvent,
}: NavigatorTabBar) => {
  const tabs = useMemo(
    () => Object.entries(routeNameTitleMap).map(([id, label]) => ({ id, label })),
    [routeNameTitleMap],
  )
  const selected = state.routes[state.index]
  return {
    tabs,
    selectedTabId: selected?.name ?? '',
    onChange: (routeName: string) => {
      // Brings the list of a screen that is open already back to its top.
      if (routeName === selected?.name) navigation.emit({ type: 'tabPress', target: selected.key })
      navigation.dispatch({ ...TabActions.jumpTo(routeName), target: state.key })
      trackOnChangeEvent?.(routeName)
    },
  }
}
