import type { StyleProp, ViewStyle } from 'react-native'
import Animated from 'react-native-reanimated'

export type MarketChartProps = {
  /** Sets the height of the section. */
  animatedStyle?: StyleProp<ViewStyle>
  /** In the full-screen chart. */
  isLandscape?: boolean
}

/** The technical chart of the market that the route names. */
export const MarketChart = ({ animatedStyle }: MarketChartProps) => (
  <Animated.View
    accessibilityLabel="Market chart"
    style={[{ width: '100%', height: '100%' }, animatedStyle]}
  />
)
