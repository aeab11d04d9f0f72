import { memo } from 'react'
import { StyleSheet } from 'react-native'
import { ClipPath, Defs, LinearGradient, Path, Rect, Stop } from '@veltra/design/icons/core/svg'
import { useTheme } from '@veltra/design/theme'
import { color } from '@veltra/design/tokens/colors'
import { Drawing } from '../drawing/Drawing'
import { drawShape } from '../drawing/paths'
import type { Size } from '../drawing/scale'
import { useSvgId } from '../drawing/useSvgId'
import type { ChartEntry } from '../line/types'

const COLORS = {
  dark: { bid: color.green[200], ask: color.red[400] },
  light: { bid: color.green[300], ask: color.red[400] },
}

export const CONTENT_INSET_AREA_CHART = { top: 0.5, bottom: 0.5 }

const Gradient = ({ id, gradientColor }: { id: string; gradientColor: string }) => (
  <LinearGradient id={id} x1="0%" y1="0%" x2="0%" y2="100%">
    <Stop offset="0%" stopColor={gradientColor} stopOpacity={0.25} />
    <Stop offset="100%" stopColor={gradientColor} stopOpacity={0} />
  </LinearGradient>
)

interface SideProps {
  shape: { line: string; area: string }
  size: Size
  /** What of the width belongs to this side. */
  from: number
  to: number
  strokeColor: string
}

const Side = ({ shape, size, from, to, strokeColor }: SideProps) => {
  const gradientId = useSvgId('gradient')
  const clipId = useSvgId('clip')
  return (
    <>
      <Defs>
        <Gradient id={gradientId} gradientColor={strokeColor} />
        <ClipPath id={clipId}>
          <Rect x={from} y={0} width={to - from} height={size.height} />
        </ClipPath>
      </Defs>
      <Path d={shape.area} fill={`url(#${gradientId})`} clipPath={`url(#${clipId})`} />
      <Path d={shape.line} fill="none" stroke={strokeColor} strokeWidth={1.5} clipPath={`url(#${clipId})`} />
    </>
  )
}

/** Where the bids end, as a share of the width. A book of one side has no mid price: its volume grows outwards. */
const getMiddle = (entries: readonly ChartEntry[], midPoint?: number) => {
  const [first, last] = [entries[0], entries.at(-1)]
  if (!first || !last) return 0
  if (midPoint === undefined) return first.y > last.y ? 1 : 0
  return (midPoint - first.x) / (last.x - first.x)
}

export interface DepthAreasProps {
  /** Prices with the volume up to them. */
  entries: readonly ChartEntry[]
  midPoint?: number
}

/** The volume of the bids on the left and of the asks on the right of the mid price. */
export const DepthAreas = memo(({ entries, midPoint }: DepthAreasProps) => {
  const { bid, ask } = COLORS[useTheme()]
  return (
    <Drawing style={styles.areas}>
      {size => {
        const middle = getMiddle(entries, midPoint) * size.width
        const side = {
          size,
          shape: drawShape({ points: entries, size, contentInset: CONTENT_INSET_AREA_CHART }),
        }
        return (
          <>
            <Side {...side} from={0} to={middle} strokeColor={bid} />
            <Side {...side} from={middle} to={size.width} strokeColor={ask} />
          </>
        )
      }}
    </Drawing>
  )
})

const styles = StyleSheet.create({ areas: { flex: 1 } })
