/*
 * Measures its own box and calls the children with that size, inside an SVG whose viewBox equals
 * it, so that one unit of the drawing is one point. Until width and height are both above zero
 * nothing is drawn.
 */
import type { ReactNode } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { useLayout } from '@veltra/design/hooks'
import { Svg } from '@veltra/design/icons/core/svg'
import type { Size } from './scale'

interface DrawingProps {
  style?: StyleProp<ViewStyle>
  /** Draws into the box once its size is known, in points. */
  children: (size: Size) => ReactNode
}

export const Drawing = ({ style, children }: DrawingProps) => {
  const { layout, onLayout } = useLayout()
  const { width, height } = layout
  return (
    <View onLayout={onLayout} style={style}>
      {width > 0 && height > 0 && (
        <Svg viewBox={`0 0 ${width} ${height}`} style={{ position: 'absolute', width, height }}>
          {children({ width, height })}
        </Svg>
      )}
    </View>
  )
}
