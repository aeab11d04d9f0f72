/*
 * Paints the area behind a screen and passes the same colour down through a context, so that
 * whatever floats over the content can match it.
 */
import type { ReactNode } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { BackgroundColorContext, useZimBackgroundColor } from './colors'

export const ScreenBackground = ({
  children,
  style,
  isModal,
}: {
  children?: ReactNode
  style?: StyleProp<ViewStyle>
  isModal?: boolean
}) => {
  const backgroundColor = useZimBackgroundColor(isModal)
  return (
    <BackgroundColorContext value={backgroundColor}>
      <View style={[{ backgroundColor }, style]}>{children}</View>
    </BackgroundColorContext>
  )
}
