import { StyleSheet } from 'react-native'
import type { IconComponent } from '../icons/core/createIconComponent'
import { borderRadius, spacing } from '../tokens/metrics'
import { Touchable } from '../touchable'
import { NAV_BAR_MIN_HEIGHT } from './constants'

/** A control at an edge of the bar. It takes presses over the whole height, out to the edge. */
export const NavBarButton = ({
  icon: Icon,
  label,
  isEnd = false,
  onPress,
}: {
  icon: IconComponent
  label: string
  isEnd?: boolean
  onPress: () => void
}) => (
  <Touchable
    onPress={onPress}
    accessibilityLabel={label}
    activeOpacity={0.6}
    style={[styles.button, isEnd && styles.end]}
  >
    <Icon tone="neutral" />
  </Touchable>
)

const styles = StyleSheet.create({
  button: {
    height: NAV_BAR_MIN_HEIGHT,
    width: 52,
    justifyContent: 'center',
    // What the icons leave free of their box ends at the margin of the content below.
    paddingHorizontal: spacing[3],
    // The screen's edges would clip a focus ring around it.
    borderRadius: borderRadius[4],
    outlineOffset: -4,
  },
  end: { alignItems: 'flex-end', paddingEnd: spacing[4] },
})
