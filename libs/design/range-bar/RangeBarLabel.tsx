/*
 * Stacks a label over its value, with an optional tick on the side facing the bar. The tick and
 * both texts line up on the same edge, which the caller places at the price's point.
 */
import { StyleSheet, View, type LayoutChangeEvent } from 'react-native'
import { Text } from '../text'
import { MAX_FONT_SCALE_IN_FIXED_BOX } from '../text/fontScale'
import { color } from '../tokens/colors'
import type { LabelAlign } from './bottomLabels'

type RangeBarLabelProps = {
  label: string
  valueFormatted: string
  alignItems: LabelAlign
  /** Where the tick stands that points at the bar. */
  line?: 'top' | 'bottom'
  /**
   * Reports the whole label, tick included; `RangeBarBottomLabels` computes positions from this
   * width.
   */
  onLayout?: (event: LayoutChangeEvent) => void
}

export const RangeBarLabel = ({ label, valueFormatted, alignItems, line, onLayout }: RangeBarLabelProps) => (
  <View onLayout={onLayout} style={[styles.label, { alignItems }]}>
    {line === 'top' && <View style={[styles.tick, styles.below]} />}
    <Text type="label4" maxFontSizeMultiplier={MAX_FONT_SCALE_IN_FIXED_BOX}>
      {label}
    </Text>
    <Text type="label4" tone="neutral" maxFontSizeMultiplier={MAX_FONT_SCALE_IN_FIXED_BOX}>
      {valueFormatted}
    </Text>
    {line === 'bottom' && <View style={[styles.tick, styles.above]} />}
  </View>
)

/**
 * `alignSelf` keeps the label as wide as its widest text instead of stretching it, so the measured
 * width is its own.
 */
const styles = StyleSheet.create({
  label: { alignSelf: 'flex-start' },
  tick: { width: 1, height: 17, backgroundColor: color.grey['opacity-32'] },
  below: { marginTop: 3 },
  above: { marginBottom: 3 },
})
