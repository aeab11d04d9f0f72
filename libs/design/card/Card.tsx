/*
 * Draws a rounded, tinted surface around its children, as a button if it has a press handler and
 * as a plain view if not. Both forms share one set of props, so they look alike at rest. The outer
 * view takes the spacing and holds the outline of a selected card, which lies behind the surface.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View, type AccessibilityProps } from 'react-native'
import type { GroupPosition } from '../groupPosition'
import { useSpacingStyle } from '../hooks'
import { useZimBorderStyle } from '../input/borderStyle'
import { getAccessibilityProps, type SpacingProps } from '../styleUtils'
import { useTheme } from '../theme'
import { color } from '../tokens/colors'
import { borderRadius, spacing } from '../tokens/metrics'
import { Touchable, type TouchableProps } from '../touchable'

export type CardProps = SpacingProps &
  AccessibilityProps &
  Pick<TouchableProps, 'onPress' | 'disabled' | 'activeOpacity' | 'testID'> & {
    children?: ReactNode
    groupPosition?: GroupPosition
    selected?: boolean
    paddingSize?: 'md' | 'sm'
  }

const { grey, purple } = color

/**
 * The active background is used by the pressable form alone.
 */
const COLORS = {
  light: { background: grey['opacity-8'], activeBackground: grey['opacity-12'] },
  dark: { background: grey['opacity-12'], activeBackground: grey['opacity-24'] },
}

const PADDING = { md: spacing[5], sm: spacing[4] }

/** The surface of a setting or of a choice; a button where it can be pressed. */
export const Card = ({
  children,
  onPress,
  groupPosition,
  selected,
  paddingSize = 'md',
  disabled,
  activeOpacity = 1,
  testID,
  ...props
}: CardProps) => {
  const { spacingStyle, restProps } = useSpacingStyle(props)
  // The surface and the outline both take these corners, so the two keep the same shape within a
  // group.
  const corners = useZimBorderStyle(borderRadius[5], false, groupPosition)
  const { background, activeBackground } = COLORS[useTheme()]
  // Spread after the default role and state below, so accessibility props from the caller can
  // replace them, for instance where a card is one of several choices.
  const surface = {
    ...getAccessibilityProps(restProps),
    testID,
    children,
    style: [styles.surface, corners, { backgroundColor: background, padding: PADDING[paddingSize] }],
  }
  // The outline fills the wrapper instead of being a border of the surface, so selecting a card
  // doesn't move its content by the 2 of the border width. It comes first to lie beneath, and
  // shows through the translucent background. Without a press handler, disabled has no effect.
  return (
    <View style={spacingStyle}>
      {selected && <View style={[StyleSheet.absoluteFill, corners, styles.selected]} />}
      {onPress ? (
        <Touchable
          accessible
          accessibilityRole="button"
          accessibilityState={{ selected, disabled }}
          {...surface}
          onPress={onPress}
          disabled={disabled}
          activeOpacity={activeOpacity}
          activeBackgroundColor={activeBackground}
        />
      ) : (
        <View {...surface} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  surface: { overflow: 'hidden' },
  selected: { borderWidth: 2, borderColor: purple[500] },
})
