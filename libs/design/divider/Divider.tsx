/*
 * Draws a rule one unit thick that stretches along its parent and takes its outer spacing from the
 * spacing props. A solid rule is the view's own background; a dashed one leaves the background out
 * and lays a line of the same colour over the view.
 */
import { StyleSheet, View } from 'react-native'
import { useSpacingStyle } from '../hooks'
import type { SpacingProps } from '../styleUtils'
import { color } from '../tokens/colors'
import { DashedLine } from './DashedLine'

export type DividerProps = SpacingProps & {
  vertical?: boolean
  dashed?: boolean
  emphasis?: 'high' | 'low'
  testID?: string
}

const COLORS = { high: color.grey['opacity-16'], low: color.grey['opacity-12'] }

/** A thin rule across its parent, or down it. */
export const Divider = ({
  vertical = false,
  dashed = false,
  emphasis = 'high',
  testID,
  ...props
}: DividerProps) => {
  const { spacingStyle } = useSpacingStyle(props)
  const backgroundColor = COLORS[emphasis]
  return (
    <View
      testID={testID}
      style={[
        styles.rule,
        vertical ? styles.vertical : styles.horizontal,
        !dashed && { backgroundColor },
        spacingStyle,
      ]}
    >
      {dashed && <DashedLine color={backgroundColor} vertical={vertical} />}
    </View>
  )
}

/**
 * Stretching works on the parent's cross axis, so a vertical rule gets its length only in a parent
 * that lays out as a row.
 */
const styles = StyleSheet.create({
  rule: { alignSelf: 'stretch' },
  horizontal: { height: 1 },
  vertical: { width: 1 },
})
