/*
 * Lays volume labels over the right half of the chart at round values. The measured height and the
 * largest volume give a scale from volume to vertical position, and labels that would lie too near
 * an edge are left out. The layer takes no pointer events, so touches reach the chart beneath.
 */
import { ticks } from 'd3-array'
import { memo } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { getNumberFormatter } from '@veltra/app-shared/formatting/numberFormatter'
import { useLayout, useTypeStyle } from '@veltra/design/hooks'
import { MAX_FONT_SCALE_IN_FIXED_BOX } from '@veltra/design/text/fontScale'
import { useTheme } from '@veltra/design/theme'
import { color } from '@veltra/design/tokens/colors'
import { createScale, getExtent } from '../drawing/scale'

const COLORS = { dark: color.grey[500], light: color.grey[600] }
/**
 * Only a wish: d3 prefers round steps, so a maximum of 12 gives 0, 2, 4 and so on up to 12, seven
 * ticks instead of five.
 */
const TICKS = 5
/**
 * Serves as line height and, halved, to centre a label on its volume, so both must stay equal.
 */
const LABEL_HEIGHT = 12
const INSET = 5

/** The heights are chosen for round volumes, which need no zeros at their end. */
const SHORT = { minFractions: 0, maxFractions: 8 }

export interface VolumeAxisProps {
  volumes: readonly number[]
  locale: string
}

/** Tells at a few heights how much volume they stand for. */
export const VolumeAxis = memo(({ volumes, locale }: VolumeAxisProps) => {
  const { layout, onLayout } = useLayout()
  const textStyle = [useTypeStyle('plex/10/semiboldCaps'), { color: COLORS[useTheme()] }]
  const { max } = getExtent(volumes)
  const formatter = getNumberFormatter(locale, SHORT)
  const toY = createScale({ min: 0, max }, layout.height, 0)
  // Nothing passes while the height is below twice the inset, so no labels appear before the
  // layout is measured.
  const isWithin = (y: number) => y >= INSET && y <= layout.height - INSET
  return (
    <View onLayout={onLayout} style={styles.axis}>
      {ticks(0, max, TICKS)
        .filter(volume => volume > 0 && isWithin(toY(volume)))
        .map(volume => (
          <Text
            key={volume}
            maxFontSizeMultiplier={MAX_FONT_SCALE_IN_FIXED_BOX}
            style={[textStyle, styles.label, { top: toY(volume) - LABEL_HEIGHT / 2 }]}
          >
            {formatter.format(volume)}
          </Text>
        ))}
    </View>
  )
})

const styles = StyleSheet.create({
  axis: { position: 'absolute', top: 0, bottom: 0, right: 10, width: '50%', pointerEvents: 'none' },
  label: { position: 'absolute', right: 0, lineHeight: LABEL_HEIGHT },
})
