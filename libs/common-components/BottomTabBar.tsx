import type { BottomTabBarButtonProps, BottomTabBarProps } from '@react-navigation/bottom-tabs'
import { CommonActions, NavigationProvider } from '@react-navigation/native'
import { StyleSheet, View, type PressableProps } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Foundation } from '@veltra/design/Foundation'
import { useTheme } from '@veltra/design/theme'
import { Pressable } from '@veltra/platform/Pressable'

const { color, spacing } = Foundation

const ICON_SIZE = 28

const COLORS = {
  light: { backgroundColor: color.white.pure, borderTopColor: color.grey[200] },
  dark: { backgroundColor: color.grey[1100], borderTopColor: color.grey[900] },
}

const drawPlainButton = (props: BottomTabBarButtonProps) => <Pressable {...(props as PressableProps)} />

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

  const drawButton = (route: (typeof state.routes)[number]) => {
    const { options } = descriptors[route.key] ?? {}
    const { title = '', tabBarIcon, tabBarLabel, tabBarButton = drawPlainButton } = options ?? {}
    const isOpen = route === openRoute
    const look = { focused: isOpen, color: colors.borderTopColor }
    return tabBarButton({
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
    })
  }

  // A screen without a title is no tab, and its button may not stand among the tabs: it lies over its place there.
  const isTab = ({ key }: { key: string }) => descriptors[key]?.options.title !== undefined
  const drawSlots = (areTabs: boolean) =>
    state.routes.map(route => (
      <View key={route.key} style={styles.slot}>
        {isTab(route) === areTabs && drawButton(route)}
      </View>
    ))

  const bar = (
    <View>
      <View role="tablist" style={[styles.bar, colors]}>
        {drawSlots(true)}
      </View>
      <View style={[styles.bar, styles.others]}>{drawSlots(false)}</View>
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
  others: { position: 'absolute', inset: 0, borderTopColor: 'transparent', pointerEvents: 'box-none' },
  slot: { flex: 1, minWidth: 0, pointerEvents: 'box-none' },
  button: { flex: 1, alignItems: 'center', paddingTop: spacing[4] },
})
