import { memo, useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { Path, Svg } from '@veltra/design/icons/core/svg'
import { useThemeContext } from '@veltra/design/palette/useThemeContext'
import { Text } from '@veltra/design/text'
import { FadeInView } from './FadeInView'
import { CHART_HEIGHT, CHART_WIDTH, toLinePath } from './toLinePath'

const DURATION = 300

export type TrendlineProps = {
  data: readonly (number | string)[]
  color?: string
  /** Shows a dash in place of the line. */
  hasError?: boolean
  /** Fades the line in when its points first come. */
  shouldAnimateTrendline?: boolean
  testID?: string
}

/** The course of a price, as small as a word. */
export const Trendline = memo(
  ({ data, color, hasError = false, shouldAnimateTrendline = true, testID }: TrendlineProps) => {
    const { textSecondary } = useThemeContext().theme
    const [isFading, setIsFading] = useState(shouldAnimateTrendline)
    const isShown = data.length > 0 && !hasError

    useEffect(() => {
      if (!isFading || !isShown) return
      const timer = setTimeout(() => setIsFading(false), DURATION)
      return () => clearTimeout(timer)
    }, [isFading, isShown])

    if (hasError) {
      return (
        <Text type="labelMono1" textAlign="right">
          —
        </Text>
      )
    }
    if (!isShown) return null
    return (
      <FadeInView accessible testID={testID} isFading={isFading} duration={DURATION} style={styles.box}>
        <Svg
          viewBox={`0 0 ${CHART_WIDTH} ${CHART_HEIGHT}`}
          style={{ width: CHART_WIDTH, height: CHART_HEIGHT }}
        >
          <Path
            d={toLinePath(data.map(Number))}
            fill="none"
            stroke={color ?? textSecondary}
            strokeWidth={1}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        </Svg>
      </FadeInView>
    )
  },
)

const styles = StyleSheet.create({ box: { width: CHART_WIDTH, height: CHART_HEIGHT } })
