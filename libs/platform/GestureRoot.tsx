import type { ComponentProps } from 'react'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { notePress } from './secondTap'
import { catchTap, getPlace } from './tapShield'

export const GestureRoot = (props: ComponentProps<typeof GestureHandlerRootView>) => (
  <GestureHandlerRootView
    {...props}
    onTouchStart={event => {
      const place = getPlace(event)
      catchTap(place)
      notePress(place)
    }}
  />
)
