import type { ComponentProps } from 'react'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { notePress } from './pressPlaces'

export const GestureRoot = (props: ComponentProps<typeof GestureHandlerRootView>) => (
  <GestureHandlerRootView
    {...props}
    onTouchStart={({ nativeEvent }) => notePress({ x: nativeEvent.pageX, y: nativeEvent.pageY })}
  />
)
