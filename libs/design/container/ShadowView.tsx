import { View, type ViewProps } from 'react-native'

export type Shadow = {
  type: 'dropShadow'
  /** In points, as all lengths here. */
  x: number
  y: number
  blur: number
  spread: number
  color: string
}

export type ShadowViewProps = ViewProps & { shadow?: Shadow; borderRadius?: number }

/** Draws a shadow around its box, whose corners have the given radius. */
export const ShadowView = ({ shadow, borderRadius, style, ...props }: ShadowViewProps) => (
  <View {...props} style={[{ borderRadius }, shadow && { boxShadow: toBoxShadow(shadow) }, style]} />
)

const toBoxShadow = ({ x, y, blur, spread, color }: Shadow) => `${x}px ${y}px ${blur}px ${spread}px ${color}`
