import { BottomTabBar as KitTabBar, type BottomTabBarProps } from '@react-navigation/bottom-tabs'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Foundation } from '@veltra/design/Foundation'
import { useTheme } from '@veltra/design/theme'

const { color, spacing } = Foundation

/** Holds an icon of 28 points above its label. */
const BAR_HEIGHT = 60

const COLORS = {
  light: { background: color.white.pure, border: color.grey[200] },
  dark: { background: color.grey[1100], border: color.grey[900] },
}

export const BottomTabBar = (props: BottomTabBarProps) => {
  const { background, border } = COLORS[useTheme()]
  const { bottom } = useSafeAreaInsets()
  const barStyle = {
    backgroundColor: background,
    marginTop: spacing[4],
    paddingHorizontal: spacing[3],
    borderTopWidth: 0,
    elevation: 0,
    height: BAR_HEIGHT,
    marginBottom: bottom > 0 ? spacing[3] : spacing[5],
  } as const

  // The kit's bar takes its style from the focused screen's options alone.
  const focused = props.state.routes[props.state.index]?.key ?? ''
  const descriptor = props.descriptors[focused]
  const descriptors = descriptor && {
    ...props.descriptors,
    [focused]: { ...descriptor, options: { ...descriptor.options, tabBarStyle: barStyle } },
  }
  return (
    <View style={{ backgroundColor: background, borderTopWidth: 1, borderTopColor: border }}>
      <KitTabBar {...props} descriptors={descriptors ?? props.descriptors} />
    </View>
  )
}
