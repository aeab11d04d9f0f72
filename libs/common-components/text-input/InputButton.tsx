/*
 * Draws a small button of fixed size, laid over the right end of a field. It is positioned
 * absolutely, so its parent must keep room on the right, and it can be used without `Input`.
 */
import { StyleSheet, View } from 'react-native'
import { useThemeContext } from '@veltra/design/palette'
import { MAX_FONT_SCALE_IN_FIXED_BOX } from '@veltra/design/text/fontScale'
import { Touchable } from '@veltra/design/touchable'
import { Label } from '../legacy'

/**
 * Width of the visible box alone. With 4 points of padding on either side and 4 to the edge, the
 * button takes 60 points.
 */
export const INPUT_BUTTON_WIDTH = 48

export type InputButtonProps = {
  label: string
  onPress?: () => void
  disabled?: boolean
  /** How far it stays below the top of the field, in points. */
  top?: number
}

/** A small button at the end of a field. */
export const InputButton = ({ label, onPress, disabled = false, top = 0 }: InputButtonProps) => {
  // The box does not grow with its label, so the text is held to one line and its font scale is
  // capped.
  const { theme } = useThemeContext()
  return (
    <Touchable
      onPress={onPress}
      disabled={disabled}
      accessibilityRole="button"
      accessibilityState={{ disabled }}
      hitSlop={8}
      style={[styles.area, { top }, disabled && styles.disabled]}
    >
      <View style={[styles.box, { backgroundColor: theme.buttonSecondaryCtaBackground }]}>
        <Label
          type="label2"
          color="primary"
          numberOfLines={1}
          maxFontSizeMultiplier={MAX_FONT_SCALE_IN_FIXED_BOX}
        >
          {label}
        </Label>
      </View>
    </Touchable>
  )
}

/**
 * The area runs from `top` to the bottom and centres the box in between. `Input` passes 16 when it
 * has a label, which moves the box down by 8 points.
 */
const styles = StyleSheet.create({
  area: {
    position: 'absolute',
    right: 4,
    bottom: 0,
    paddingHorizontal: 4,
    justifyContent: 'center',
    outlineOffset: -2,
  },
  disabled: { opacity: 0.4 },
  box: {
    width: INPUT_BUTTON_WIDTH,
    height: 32,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
