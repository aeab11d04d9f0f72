import { isAndroid } from '@veltra/platform/os'
import { BlurView as NativeBlurView } from 'expo-blur'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { useTheme } from '../theme'

export type BlurViewProps = {
  /** Stands in where blurring costs too much: on Android and in browsers. */
  solidColor: string
  style?: StyleProp<ViewStyle>
}

/** A backdrop that hides what lies behind it. Children go beside it, not into it. */
export const BlurView = ({ solidColor, style }: BlurViewProps) => {
  const theme = useTheme()
  return isAndroid ? (
    <View style={[{ backgroundColor: solidColor }, style]} />
  ) : (
    <NativeBlurView tint={theme} intensity={40} style={[{ overflow: 'hidden' }, style]} />
  )
}
