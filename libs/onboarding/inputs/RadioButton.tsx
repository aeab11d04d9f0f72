/*
 * Draws a radio mark from plain views. The selected flag picks a tone, useZimRadioButtonStyle
 * turns tone, emphasis and size into style values, and the component applies them as a filled
 * circle with a white dot or as an empty ring.
 */
import { StyleSheet, View } from 'react-native'
import { color } from '@veltra/design/tokens/colors'

type Emphasis = 'high' | 'low'
type Size = 'md' | 'lg'

const COLORS = {
  primary: { high: color.purple[500], low: color.purple[400] },
  neutral: { high: color.grey['opacity-32'], low: color.grey['opacity-48'] },
}
/**
 * Each borderRadius is half of its buttonSize, such as 12 of 24 for lg, which makes the square
 * view a circle. Change the two together.
 */
const SIZES = {
  md: { buttonSize: 16, borderRadius: 8, selectionDotSize: 6 },
  lg: { buttonSize: 24, borderRadius: 12, selectionDotSize: 10 },
}

export const useZimRadioButtonStyle = ({
  tone,
  emphasis,
  size,
}: {
  tone: keyof typeof COLORS
  emphasis: Emphasis
  size: Size
}) => ({ backgroundColor: COLORS[tone][emphasis], ...SIZES[size] })

interface RadioButtonProps {
  selected: boolean
  emphasis?: Emphasis
  size?: Size
}

/** Shows whether the row around it is the choice. The row takes the presses. */
export const RadioButton = ({ selected, emphasis = 'high', size = 'md' }: RadioButtonProps) => {
  // An unselected mark takes its measures from here but not its colour, as styles.empty draws the
  // ring.
  const { buttonSize, borderRadius, backgroundColor, selectionDotSize } = useZimRadioButtonStyle({
    tone: selected ? 'primary' : 'neutral',
    emphasis,
    size,
  })
  return (
    <View
      style={[
        styles.button,
        { width: buttonSize, height: buttonSize, borderRadius },
        selected ? { backgroundColor } : styles.empty,
      ]}
    >
      {selected && <View style={[styles.dot, { width: selectionDotSize, height: selectionDotSize }]} />}
    </View>
  )
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center' },
  empty: { borderWidth: 2, borderColor: color.grey[600] },
  dot: { borderRadius: 999, backgroundColor: color.white.pure },
})
