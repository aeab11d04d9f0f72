/*
 * Draws a bar for the range between two prices, with a coloured stretch from `start` to `end` and
 * a marker at `end`. The measured width of the bar gives a scale from price to points, and the
 * resulting positions place the stretch, the marker and the bottom labels alike. The height of the
 * header is measured too, since the marker is placed absolutely from the top of the whole
 * component.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLayout, useSpacingStyle } from '../hooks'
import { TriangleDown } from '../icons/TriangleDown'
import type { SpacingProps } from '../styleUtils'
import { useTheme } from '../theme'
import { color } from '../tokens/colors'
import { borderRadius } from '../tokens/metrics'
import { RangeBarBottomLabels } from './RangeBarBottomLabels'

const { green, grey, red } = color

const BAR_COLORS = {
  light: { positiveBarColor: green[500], negativeBarColor: red[500] },
  dark: { positiveBarColor: green[400], negativeBarColor: red[400] },
}

export const useRangeBarColors = () => ({
  backgroundColor: grey['opacity-24'],
  disabledBackgroundColor: grey[600],
  ...BAR_COLORS[useTheme()],
})

export type RangeBarProps = SpacingProps & {
  min: number
  max: number
  start: number
  /** The current price, which the marker points at. */
  end: number
  header?: ReactNode
  bottomLabels?: {
    startLabel: string
    endLabel: string
    startPriceFormatted: string
    endPriceFormatted: string
  }
}

/** Where a price has come from and where it stands within the lowest and the highest one. */
export const RangeBar = ({ min, max, start, end, header, bottomLabels, ...props }: RangeBarProps) => {
  const { spacingStyle } = useSpacingStyle(props)
  const colors = useRangeBarColors()
  const bar = useLayout()
  const top = useLayout()

  // Without a range there is no scale to divide by, so only the header and a plain bar are drawn,
  // with no marker or labels. Zero for both gives the usual background, any other equal pair the
  // disabled one.
  if (min === max) {
    const backgroundColor = min === 0 ? colors.backgroundColor : colors.disabledBackgroundColor
    return (
      <View onLayout={bar.onLayout} style={spacingStyle}>
        {header}
        <View testID="RangeBarBackgroundBar" style={[styles.bar, { backgroundColor }]} />
      </View>
    )
  }

  const range = max - min
  // Points per unit of price, or 1 until the width is measured. On a bar 300 wide, prices from 100
  // to 200 give 3, so a start of 120 lies at 60 and an end of 180 at 240.
  const scale = bar.layout.width > 0 && range > 0 ? bar.layout.width / range : 1
  const startPosition = (start - min) * scale
  const endPosition = (end - min) * scale
  // The coloured stretch begins at the smaller position, so a fall from 180 to 120 covers the same
  // 180 points as the rise, in the negative colour. The header has a view of its own so that its
  // height alone moves the marker.
  return (
    <View onLayout={bar.onLayout} style={spacingStyle}>
      <View onLayout={top.onLayout}>{header}</View>
      <View style={[styles.marker, { left: endPosition - 6, top: top.layout.height - 12.5 }]}>
        <TriangleDown size="xxs" />
      </View>
      <View testID="RangeBarBackgroundBar" style={[styles.bar, { backgroundColor: colors.backgroundColor }]}>
        <View
          testID="RangeBarForegroundBar"
          style={[
            styles.bar,
            {
              backgroundColor: end > start ? colors.positiveBarColor : colors.negativeBarColor,
              width: Math.abs(end - start) * scale,
              transform: [{ translateX: Math.min(startPosition, endPosition) }],
            },
          ]}
        />
      </View>
      {bottomLabels && (
        <RangeBarBottomLabels
          width={range * scale}
          startPosition={startPosition}
          endPosition={endPosition}
          startLabel={bottomLabels.startLabel}
          endLabel={bottomLabels.endLabel}
          startValueFormatted={bottomLabels.startPriceFormatted}
          endValueFormatted={bottomLabels.endPriceFormatted}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  marker: { position: 'absolute' },
  bar: { height: 6, borderRadius: borderRadius[4] },
})
