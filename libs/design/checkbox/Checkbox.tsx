import { StyleSheet } from 'react-native'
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
  return (
    <Touchable
      {...props}
      accessible={!!onPress}
      accessibilityRole="checkbox"
      accessibilityState={{ checked: selected }}
      disabled={!onPress}
      onPress={() => onPress?.(!selected)}
      activeOpacity={1}
      activeBackgroundColor={colors.activeBackgroundColor}
      hitSlop={onPress && getTouchMargin(dimensions.height)}
      style={[
        styles.box,
        dimensions,
        { backgroundColor: colors.backgroundColor, borderRadius: getCheckboxRadius(size) },
      ]}
    >
      {selected && <CheckSmall.foundational size={getCheckmarkSize(size)} color={color.white.pure} />}
    </Touchable>
  )
}

const styles = StyleSheet.create({ box: { alignItems: 'center', justifyContent: 'center' } })
