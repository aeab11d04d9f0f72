/*
 * Draws the same zigzag twice in one box of fixed size, once inside ProgressView and once still,
 * with the two colours of a set.
 */
import { StyleSheet, View } from 'react-native'
import { Path, Svg } from '@veltra/design/icons/core/svg'
import { COLOR_SETS, type ColorSet } from './colorSets'
import { ProgressView } from './ProgressView'

/**
 * The stroke reaches 4 units to each side of the line, so x from 4 to 330 and y from 4 to 106.4
 * just fit.
 */
const SIZE = { width: 334, height: 111 }

/** Where the line turns. */
const POINTS = [
  [4, 44.8],
  [29.7, 92.8],
  [77.1, 12.2],
  [124.3, 92.1],
  [168.9, 23.4],
  [213.5, 106.4],
  [259.9, 4],
  [304.3, 84],
  [330, 36.8],
] as const

/**
 * Begins 'M4 44.8L29.7 92.8': one move, then straight lines, left open at the end.
 */
const LINE = `M${POINTS.map(point => point.join(' ')).join('L')}`

const Line = ({ color }: { color: string }) => (
  <Svg viewBox={`0 0 ${SIZE.width} ${SIZE.height}`} style={SIZE}>
    <Path d={LINE} fill="none" stroke={color} strokeWidth={8} strokeLinecap="round" strokeLinejoin="round" />
  </Svg>
)

/** Stands in for a line chart. */
export const LoadingChart = ({ colorSet = 'darkFoundation' }: { colorSet?: ColorSet }) => {
  const [base, pulse] = COLOR_SETS[colorSet]
  return (
    <View style={SIZE}>
      <ProgressView style={StyleSheet.absoluteFill}>
        <Line color={base} />
      </ProgressView>
      <Line color={pulse} />
    </View>
  )
}
