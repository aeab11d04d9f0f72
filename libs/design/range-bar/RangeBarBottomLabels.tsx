/*
 * Places the two labels below the bar, each at the point of its price. The labels report their
 * measured widths, `getBottomLabelsPositions` turns these into sides and left edges, and the end
 * label hangs lower so that its text stays clear of the start label's. What is left of that result
 * decides how the line above the end label is drawn.
 */
import { StyleSheet, View } from 'react-native'
import { useLayout } from '../hooks'
import { Text } from '../text'
import { MAX_FONT_SCALE_IN_FIXED_BOX } from '../text/fontScale'
import { useTheme } from '../theme'
import { color } from '../tokens/colors'
import { getBottomLabelsPositions } from './bottomLabels'
import { RangeBarLabel } from './RangeBarLabel'

const LINE_COLOR = { light: color.grey[500], dark: color.grey[600] }

type RangeBarBottomLabelsProps = {
  width: number
  startPosition: number
  endPosition: number
  startLabel: string
  endLabel: string
  startValueFormatted: string
  endValueFormatted: string
}

export const RangeBarBottomLabels = ({
  width,
  startPosition,
  endPosition,
  startLabel,
  endLabel,
  startValueFormatted,
  endValueFormatted,
}: RangeBarBottomLabelsProps) => {
  const start = useLayout()
  const end = useLayout()
  const { startLabelPosition, endLabelPosition, startLabelAlign, endLabelAlign, ...line } =
    getBottomLabelsPositions({
      width,
      startPosition,
      startLabelWidth: start.layout.width,
      endPosition,
      endLabelWidth: end.layout.width,
    })
  // Both labels are placed absolutely and take up no room, so the height has to be set. The end
  // label's is used because it is the taller one: 56 points stand above its texts, against 20
  // above those of the start label.
  return (
    <View style={{ height: end.layout.height }}>
      <View style={[styles.label, { left: startLabelPosition }]}>
        <RangeBarLabel
          label={startLabel}
          valueFormatted={startValueFormatted}
          alignItems={startLabelAlign}
          line="top"
          onLayout={start.onLayout}
        />
      </View>
      <View
        onLayout={end.onLayout}
        style={[styles.label, { left: endLabelPosition, alignItems: endLabelAlign }]}
      >
        <CurrentPriceLine {...line} />
        <Text type="label4" maxFontSizeMultiplier={MAX_FONT_SCALE_IN_FIXED_BOX}>
          {endLabel}
        </Text>
        <Text type="label4" tone="neutral" maxFontSizeMultiplier={MAX_FONT_SCALE_IN_FIXED_BOX}>
          {endValueFormatted}
        </Text>
      </View>
    </View>
  )
}

/** Runs past the start label, and breaks off where that label would lie over it. */
const CurrentPriceLine = ({
  needsCurrentPriceLine,
  isOverlap,
}: {
  needsCurrentPriceLine: boolean
  isOverlap?: boolean
}) => {
  // The outer view is drawn even without a line. When both prices share a point, it still keeps
  // the end label's texts below the start label's.
  const lineColor = { backgroundColor: LINE_COLOR[useTheme()] }
  return (
    <View style={styles.line}>
      {needsCurrentPriceLine && (
        <>
          <View style={[styles.besideTick, lineColor]} />
          <View style={[styles.besideLabel, !isOverlap && lineColor]} />
          <View style={[styles.aboveText, lineColor]} />
        </>
      )}
    </View>
  )
}

/**
 * The three pieces add up to the line's height, 19 + 30 + 4 = 53, and change together with it. The
 * start label's tick ends 20 points down, so the middle piece, from 22 to 52, is the one beside
 * its texts and is left blank on an overlap.
 */
const styles = StyleSheet.create({
  label: { position: 'absolute', top: 0 },
  line: { width: 1, height: 53, marginTop: 3 },
  besideTick: { height: 19 },
  besideLabel: { height: 30 },
  aboveText: { height: 4 },
})
