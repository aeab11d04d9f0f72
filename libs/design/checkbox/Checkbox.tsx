/*
 * Draws a check box whose state belongs to the caller: a press reports the opposite of the
 * selected prop, and nothing changes until that prop does. With a handler it is a touchable with
 * the role of a check box, without one a plain view for a row that handles presses itself. Both
 * forms use the same box and mark.
 */
import { StyleSheet, View } from 'react-native'
import { useSpacingStyle } from '../hooks'
import { CheckSmall } from '../icons/CheckSmall'
import type { SpacingProps } from '../styleUtils'
import { color } from '../tokens/colors'
import { Touchable, type TouchableProps } from '../touchable'
import { getTouchMargin } from '../touchable/touchArea'
import {
  getCheckboxDimensions,
  getCheckboxRadius,
  getCheckmarkSize,
  useZimCheckboxStyles,
  type CheckboxSize,
} from './styles'

export type CheckboxProps = SpacingProps &
  Pick<TouchableProps, 'accessibilityLabel' | 'testID'> & {
    selected?: boolean
    /** Left out where the row around the box takes the presses. */
    onPress?: (selected: boolean) => void
    size?: CheckboxSize
  }

export const Checkbox = ({ selected = false, onPress, size = 'lg', ...props }: CheckboxProps) => {
  const colors = useZimCheckboxStyles({ selected })
  const dimensions = getCheckboxDimensions(size)
  const { spacingStyle } = useSpacingStyle(props)
  // A selected box is filled from the colour table. An empty one takes its resting look from the
  // styles below and just its pressed colour from the table.
  const box = [
    styles.box,
    dimensions,
    { borderRadius: getCheckboxRadius(size) },
    selected ? { backgroundColor: colors.backgroundColor } : styles.empty,
  ]
  const mark = selected && <CheckSmall.foundational size={getCheckmarkSize(size)} color={color.white.pure} />
  // The row around tells its state, too.
  if (!onPress) return <View style={[box, spacingStyle]}>{mark}</View>
  // The props of the caller come first, so that they can't replace the role, the state or the
  // handler set here. The box is square, so the margin worked out from its height serves all four
  // sides: 24 for lg, 16 for sm.
  return (
    <Touchable
      {...props}
      accessibilityRole="checkbox"
      accessibilityState={{ checked: selected }}
      onPress={() => onPress(!selected)}
      activeOpacity={1}
      activeBackgroundColor={colors.activeBackgroundColor}
      hitSlop={getTouchMargin(dimensions.height)}
      style={box}
    >
      {mark}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  // A mere tint would look like a button that is disabled.
  empty: { backgroundColor: color.transparent, borderWidth: 2, borderColor: color.grey[600] },
})
