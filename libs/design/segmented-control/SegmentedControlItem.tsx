/*
 * Draws one option as a touchable radio: an optional left icon, the label or a centre icon, and an
 * optional right icon. Colours and sizes follow from `size`, `active` and `tone`. The touchable
 * also reports its layout, from which the strip places the highlight.
 */
import { StyleSheet, type LayoutChangeEvent } from 'react-native'
import type { IconComponent } from '../icons/core/createIconComponent'
import { Text } from '../text'
import { MAX_FONT_SCALE_IN_FIXED_BOX } from '../text/fontScale'
import { Touchable } from '../touchable'
import { useSegmentedControlItemStyles, type SegmentedControlSize, type SegmentedControlTone } from './styles'

/**
 * What the caller may choose for each option. The strip spreads it through unchanged and works out
 * the remaining props itself.
 */
export type SegmentedControlItemLook = {
  label: string
  tone?: SegmentedControlTone
  iconLeft?: IconComponent
  /** Takes the place of the label, which then is for screen readers alone. */
  iconCenter?: IconComponent
  iconRight?: IconComponent
  accessibilityLabel?: string
}

type SegmentedControlItemProps = SegmentedControlItemLook & {
  size: SegmentedControlSize
  active: boolean
  /**
   * Already settled by the strip: the option's own setting, or else the control's.
   */
  disabled: boolean
  isEven: boolean
  onPress: () => void
  onLayout: (event: LayoutChangeEvent) => void
}

export const SegmentedControlItem = ({
  label,
  tone = 'primary',
  iconLeft: IconLeft,
  iconCenter: IconCenter,
  iconRight: IconRight,
  accessibilityLabel = label,
  size,
  active,
  disabled,
  isEven,
  onPress,
  onLayout,
}: SegmentedControlItemProps) => {
  const { box, label: labelLook, icon } = useSegmentedControlItemStyles({ size, active, tone })
  return (
    <Touchable
      accessible
      accessibilityRole="radio"
      accessibilityLabel={accessibilityLabel}
      accessibilityState={{ checked: active, disabled }}
      disabled={disabled}
      // The selected option stays in reach of screen readers, but there is nothing to press.
      onPress={active ? undefined : onPress}
      activeOpacity={active ? 1 : undefined}
      onLayout={onLayout}
      style={[styles.item, isEven ? styles.even : styles.own, box]}
    >
      {IconLeft && <IconLeft.foundational {...icon} />}
      {IconCenter ? (
        <IconCenter.foundational {...icon} />
      ) : (
        <Text
          {...labelLook}
          spacingHorizontal={2}
          numberOfLines={1}
          maxFontSizeMultiplier={MAX_FONT_SCALE_IN_FIXED_BOX}
        >
          {label}
        </Text>
      )}
      {IconRight && <IconRight.foundational {...icon} />}
    </Touchable>
  )
}

/**
 * `even` ignores the content, so three options share 300 points as 100 each. `own` starts from the
 * content: widths of 60, 90 and 120 leave 30 points, and each option grows by 10.
 */
const styles = StyleSheet.create({
  item: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  even: { flex: 1 },
  // All of them together fill the strip.
  own: { flexGrow: 1 },
})
