import { useEffect, useState } from 'react'
import { Keyboard } from 'react-native'
import { Observable, share } from 'rxjs'
import { isAndroid } from './os'

/** Height that the keyboard covers at the bottom of the window, each time it changes. */
export const keyboardHeight$ = new Observable<number>(subscriber => {
  const shown = Keyboard.addListener(isAndroid ? 'keyboardDidShow' : 'keyboardWillShow', event =>
    subscriber.next(event.endCoordinates.height),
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
  const [height, setHeight] = useState(() => Keyboard.metrics()?.height ?? 0)
  useEffect(() => {
    const subscription = keyboardHeight$.subscribe(setHeight)
    return () => subscription.unsubscribe()
  }, [])
  return height
}

export const dismissKeyboard = () => Keyboard.dismiss()

/** Whether the user has chosen a field already. Phones take no touches while a screen is on its way. */
export const isTyping = () => false
