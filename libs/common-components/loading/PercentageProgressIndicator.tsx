/*
 * Turns a live number from 0 to 1 into a ring and a text. A reanimated reaction clamps and rounds
 * it to a whole percent and hands that over to React state, from which the ring, the text and the
 * accessibility value are all drawn.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, Text, View } from 'react-native'
import { useAnimatedReaction } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { Foundation } from '@veltra/design/Foundation'
import { Circle, Svg } from '@veltra/design/icons/core/svg'
import { Typography } from '@veltra/design/palette'
import { MAX_FONT_SCALE_IN_FIXED_BOX } from '@veltra/design/text/fontScale'
import type { LiveNumber } from '@veltra/platform/liveNumber'

const COLOR = Foundation.color.purple[500]

const SIZE = 80
const CENTER = SIZE / 2
const WIDTH = 7
/**
 * A stroke lies half inside and half outside its radius: 36.5 plus 3.5 is just the 40 from centre
 * to edge.
 */
const RADIUS = (SIZE - WIDTH) / 2
/**
 * About 229.3. At 25 percent the dash is about 57.3 long and the gap after it a whole LENGTH, so
 * no second dash appears on the ring.
 */
const LENGTH = 2 * Math.PI * RADIUS

/** A ring that fills clockwise from its lowest point, with the percentage in its middle. */
export const PercentageProgressIndicator = ({ progress }: { progress: LiveNumber }) => {
  const { t } = useTranslation()
  const [percentage, setPercentage] = useState(0)
  useAnimatedReaction(
    () => Math.round(Math.min(Math.max(progress.get(), 0), 1) * 100),
    (next, previous) => {
      // State can't be set from the worklet directly. Steps within one percent, such as 0.421 to
      // 0.424, both give 42 and don't render.
      if (next !== previous) scheduleOnRN(setPercentage, next)
    },
  )
  const ring = { cx: CENTER, cy: CENTER, r: RADIUS, fill: 'none', stroke: COLOR, strokeWidth: WIDTH }

  return (
    <View
      role="progressbar"
      aria-label={t('Shared.loading')}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={percentage}
      style={styles.box}
    >
      <Svg viewBox={`0 0 ${SIZE} ${SIZE}`} style={styles.ring}>
        <Circle {...ring} strokeOpacity={0.6} />
        {percentage > 0 && (
          <Circle
            {...ring}
            strokeDasharray={`${(LENGTH * percentage) / 100} ${LENGTH}`}
            transform={`rotate(90 ${CENTER} ${CENTER})`}
          />
        )}
      </Svg>
      <Text style={styles.text} maxFontSizeMultiplier={MAX_FONT_SCALE_IN_FIXED_BOX}>
        {`${percentage}%`}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  box: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute', width: SIZE, height: SIZE },
  text: { ...Typography.label2, color: COLOR },
})
