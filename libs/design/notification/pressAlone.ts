import type { GestureResponderEvent } from 'react-native'

/** Keeps a press from reaching the notification around the button. */
export const pressAlone =
  (onPress?: (event: GestureResponderEvent) => void) => (event: GestureResponderEvent) => {
    event.stopPropagation()
    onPress?.(event)
  }
