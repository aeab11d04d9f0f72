import type { BottomTabBarButtonProps, BottomTabBarProps } from '@react-navigation/bottom-tabs'
import { CommonActions, NavigationProvider } from '@react-navigation/native'
import { Pressable, StyleSheet, View, type PressableProps } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Foundation } from '@veltra/design/Foundation'
import { useTheme } from '@veltra/design/theme'

const { color, spacing } = Foundation

const ICON_SIZE = 28

const COLORS = {
  light: { backgroundColor: color.white.pure, borderTopColor: color.grey[200] },
  dark: { backgroundColor: color.grey[1100], borderTopColor: color.grey[900] },
}

const drawButton = (props: BottomTabBarButtonProps) => <Pressable {...(props as PressableProps)} />

/** The bar of the main tabs: equal slots, each with the icon, label or button that its screen's options give. */
export const BottomTabBar = ({ state, descriptors, navigation }: BottomTabBarProps) => {
  const colors = COLORS[useTheme()]
  const { bottom } = useSafeAreaInsets()
  const openRoute = state.routes[state.index]
  const paddingBottom = bottom > 0 ? bottom + spacing[3] : spacing[5]

  const press = (route: { key: string; name: string; params?: object }, isOpen: boolean) => {
    const { defaultPrevented } = navigation.emit({
      type: 'tabPress',
      target: route.key,
      canPreventDefault: true,
      data: { behavior: { scrollToTop: isOpen, popToTop: isOpen } },
    })
    if (isOpen || defaultPrevented) return
    navigation.dispatch({ ...CommonActions.navigate(route.name, route.params), target: state.key })
  }

  const tabs = state.routes.map(route => {
    const { options } = descriptors[route.key] ?? {}
    const { title = '', tabBarIcon, tabBarLabel, tabBarButton = drawButton } = options ?? {}
    const isOpen = route === openRoute
    const look = { focused: isOpen, color: colors.borderTopColor }
    return (
      <View key={route.key} style={styles.slot}>
        {tabBarButton({
          role: 'tab',
          'aria-selected': isOpen,
          'aria-label': options?.tabBarAccessibilityLabel,
          onPress: () => press(route, isOpen),
          onLongPress: () => navigation.emit({ type: 'tabLongPress', target: route.key }),
          style: [styles.button, { paddingBottom }],
          children: (
            <>
              {tabBarIcon?.({ ...look, size: ICON_SIZE })}
              {typeof tabBarLabel === 'function' &&
                tabBarLabel({ ...look, position: 'below-icon', children: title })}
            </>
          ),
        })}
      </View>
    )
  })

  const bar = (
    <View role="tablist" style={[styles.bar, colors]}>
      {tabs}
    </View>
  )
  const open = openRoute && descriptors[openRoute.key]
  // What the buttons do starts from the tab that is open.
  return open ? (
    <NavigationProvider route={open.route} navigation={open.navigation}>
      {bar}
    </NavigationProvider>
  ) : (
    bar
  )
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', borderTopWidth: 1, paddingHorizontal: spacing[3] },
  slot: { flex: 1, minWidth: 0 },
  button: { flex: 1, alignItems: 'center', paddingTop: spacing[4] },
})
