/*
 * Paints a plain view in the solid colour, which the caller's style can override.
 */
import { View } from 'react-native'
import type { BlurViewProps } from './BlurView'

export const BlurView = ({ solidColor, style }: BlurViewProps) => (
  <View style={[{ backgroundColor: solidColor }, style]} />
)
