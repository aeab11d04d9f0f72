/*
 * Centres its children in a round View, filled with the colour that a key has in the current
 * palette.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { useThemeContext, type PaletteKey } from '@veltra/design/palette'

export type CircleProps = {
  /** In points. */
  size?: number
  /** A key of the palette. */
  color?: PaletteKey
  children?: ReactNode
  style?: StyleProp<ViewStyle>
}

export const Circle = ({ size = 32, color = 'backgroundPrimary', children, style }: CircleProps) => {
  const { theme } = useThemeContext()
  // Half the size as radius makes the square a circle: 32 gives 16. `style` comes last, so a width
  // set there leaves the radius as it was.
  return (
    <View
      style={[
        styles.circle,
        { width: size, height: size, borderRadius: size / 2, backgroundColor: theme[color] },
        style,
      ]}
    >
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ circle: { alignItems: 'center', justifyContent: 'center' } })
