import { View } from 'react-native'
import { createComponentWithFoundation } from '../Foundation'
import { useSpacingStyle } from '../hooks'
import { Circle, Svg } from '../icons/core/svg'
import type { SpacingProps } from '../styleUtils'
import { useProgressBarColors } from './useProgressBarColors'

/** In points: as high as the small texts that it stands beside. */
const SIZE = 16
const RADIUS = SIZE / 2
/** A line as wide as the circle whose middle it follows fills the whole pie. */
const SECTOR_RADIUS = RADIUS / 2
const SECTOR_LENGTH = 2 * Math.PI * SECTOR_RADIUS

export type FoundationProgressPieProps = SpacingProps & {
  /** In percent. */
  value: number
  color: string
  accessibilityLabel?: string
}

const FoundationProgressPie = ({
  value,
  color,
  accessibilityLabel,
  ...props
}: FoundationProgressPieProps) => {
  const { spacingStyle } = useSpacingStyle(props)
  const percentage = Math.min(Math.max(value, 0), 100)
  return (
    <View
      role="progressbar"
      // Without a name it only draws the figure beside it.
      aria-hidden={!accessibilityLabel}
      aria-label={accessibilityLabel}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(percentage)}
      style={spacingStyle}
    >
      <Svg viewBox={`0 0 ${SIZE} ${SIZE}`} style={{ width: SIZE, height: SIZE }}>
        <Circle cx={RADIUS} cy={RADIUS} r={RADIUS} fill={color} fillOpacity={0.24} />
        <Circle
          cx={RADIUS}
          cy={RADIUS}
          r={SECTOR_RADIUS}
          fill="none"
          stroke={color}
          strokeWidth={RADIUS}
          strokeDasharray={`${(SECTOR_LENGTH * percentage) / 100} ${SECTOR_LENGTH}`}
          // From the top, clockwise.
          transform={`rotate(-90 ${RADIUS} ${RADIUS})`}
        />
      </Svg>
    </View>
  )
}

const ZimProgressPie = (props: Omit<FoundationProgressPieProps, 'color'> & { color?: string }) => (
  <FoundationProgressPie color={useProgressBarColors().barColor} {...props} />
)

/** How much of an order is filled. */
export const ProgressPie = createComponentWithFoundation(ZimProgressPie, FoundationProgressPie)
