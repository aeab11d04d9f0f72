import { useEffect, useState } from 'react'
import { Dimensions, Keyboard, type KeyboardMetrics } from 'react-native'
import { Observable, share } from 'rxjs'
import { isAndroid } from './os'

/** Android leaves out the system's own bar, over which the keyboard lies too. */
const toCoveredHeight = ({ height, screenY }: KeyboardMetrics) =>
  isAndroid ? Math.max(height, Dimensions.get('window').height - screenY) : height

export const readKeyboardHeight = () => {
  const metrics = Keyboard.metrics()
  return metrics ? toCoveredHeight(metrics) : 0
}

/** Height that the keyboard covers at the bottom of the window, each time it changes. */
export const keyboardHeight$ = new Observable<number>(subscriber => {
  const shown = Keyboard.addListener(isAndroid ? 'keyboardDidShow' : 'keyboardWillShow', event =>
    subscriber.next(toCoveredHeight(event.endCoordinates)),
  )
  const hidden = Keyboard.addListener(isAndroid ? 'keyboardDidHide' : 'keyboardWillHide', () =>
    subscriber.next(0),
  )
  return () => {
    shown.remove()
    hidden.remove()
  }
}).pipe(share())

export const useKeyboardHeight = () => {
  const [height, setHeight] = useState(readKeyboardHeight)
  useEffect(() => {
    const subscription = keyboardHeight$.subscribe(setHeight)
    return () => subscription.unsubscribe()
  }, [])
  return height
}

/** Whether fields open a keyboard on the screen. */
export const hasScreenKeyboard = () => true

export const dismissKeyboard = () => Keyboard.dismiss()

/** Whether the user has chosen a field already. Phones take no touches while a screen is on its way. */
export const isTyping = () => false
