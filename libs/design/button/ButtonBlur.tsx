import { StyleSheet } from 'react-native'
import { BlurView } from '../blur'

/** Hides the content that a floating button lies over. */
export const ButtonBlur = ({ color, borderRadius }: { color: string; borderRadius?: number }) => (
  <BlurView solidColor={color} style={[StyleSheet.absoluteFill, { borderRadius }]} />
)
