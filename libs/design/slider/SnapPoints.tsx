/*
 * Spreads a row of small dots evenly across a slider's track, each of which can be pressed to jump
 * to its place. The row hands its remaining props on to every dot and adds a fraction from 0 to 1.
 * A press passes that fraction to `onSnapPointPress`, so the dots know nothing of the slider's
 * values.
 */
import { StyleSheet, View } from 'react-native'
import { triggerHaptic } from '@veltra/platform/haptics'
import { useTheme } from '../theme'
import { color } from '../tokens/colors'
import { borderRadius, spacing } from '../tokens/metrics'
import { Touchable } from '../touchable'
import { SNAP_POINT_HIT_SLOP, SNAP_POINT_SIZE } from './constants'

const DOT_COLOR = { light: color.white['opacity-48'], dark: color.white['opacity-24'] }

type SnapPointsProps = {
  numberOfSnapPoints?: number
  disabled: boolean
  /** Receives the dot's place as a fraction of the track. */
  onSnapPointPress: (fraction: number) => void
  /**
   * Goes to every dot alike, so a lookup by this ID finds all of them, not one.
   */
  snapPointTestID?: string
}

export const SnapPoints = ({ numberOfSnapPoints = 0, ...props }: SnapPointsProps) => {
  // A single dot would have no place: its fraction would be 0 / 0, which is NaN. With 5 dots the
  // fractions are 0, 0.25, 0.5, 0.75 and 1.
  if (numberOfSnapPoints < 2) return null
  return (
    // The keyboard and screen readers have the slider itself.
    <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.row}>
      {Array.from({ length: numberOfSnapPoints }, (_, index) => (
        <SnapPoint key={index} fraction={index / (numberOfSnapPoints - 1)} {...props} />
      ))}
    </View>
  )
}

const SnapPoint = ({
  fraction,
  disabled,
  onSnapPointPress,
  snapPointTestID,
}: Omit<SnapPointsProps, 'numberOfSnapPoints'> & { fraction: number }) => (
  <Touchable
    accessible={false}
    testID={snapPointTestID}
    disabled={disabled}
    hitSlop={SNAP_POINT_HIT_SLOP}
    onPressIn={() => triggerHaptic([null, 'virtualKey'])}
    onPressOut={() => triggerHaptic(['selection', 'virtualKeyRelease'])}
    onPress={() => onSnapPointPress(fraction)}
    style={[styles.dot, { backgroundColor: DOT_COLOR[useTheme()] }]}
  />
)

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    width: '100%',
    zIndex: 4,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: spacing[1],
    pointerEvents: 'box-none',
  },
  dot: { width: SNAP_POINT_SIZE, height: SNAP_POINT_SIZE, borderRadius: borderRadius.round, zIndex: 4 },
})
