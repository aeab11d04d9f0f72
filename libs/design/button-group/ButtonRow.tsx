import { Children, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSpacingStyle } from '../hooks'
import type { SpacingProps } from '../styleUtils'
import { spacing, type SpacingStep } from '../tokens/metrics'

export type ButtonRowProps = SpacingProps & {
  gap?: SpacingStep
  children: ReactNode
}

/**
 * Buttons side by side, all of one width as long as their texts fit. With large letters, or in a language of long words, they
 * stack, so that each text stays whole.
 */
export const ButtonRow = ({ gap = 3, children, ...props }: ButtonRowProps) => {
  const { spacingStyle } = useSpacingStyle(props)
  const buttons = Children.toArray(children)
  // Of four, two stay together.
  const places =
    buttons.length === 4
      ? [buttons.slice(0, 2), buttons.slice(2)].map((pair, index) => (
          <ButtonRow key={index} gap={gap}>
            {pair}
          </ButtonRow>
        ))
      : buttons
  // The gaps are part of the places, whose shares would otherwise be too much for one line.
  const gutter = spacing[gap] / 2
  const place = { minWidth: `${100 / places.length}%`, paddingHorizontal: gutter } as const
  return (
    <View style={[styles.row, spacingStyle]}>
      <View style={[styles.places, { marginHorizontal: -gutter, rowGap: 2 * gutter }]}>
        {places.map((button, index) => (
          <View key={index} style={[styles.place, place]}>
            {button}
          </View>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexGrow: 1 },
  places: { flexDirection: 'row', flexWrap: 'wrap' },
  place: { flexGrow: 1, maxWidth: '100%' },
})
