import { useEffect, useState } from 'react'
import { Observable, distinctUntilChanged, share } from 'rxjs'

// Smaller differences are the browser's own bars coming and going.
const MIN_KEYBOARD_HEIGHT = 120

export const readKeyboardHeight = () => {
  const viewport = window.visualViewport
  if (!viewport || viewport.scale !== 1) return 0
  const covered = Math.round(window.innerHeight - viewport.height)
  return covered >= MIN_KEYBOARD_HEIGHT ? covered : 0
}

export const keyboardHeight$ = new Observable<number>(subscriber => {
  const report = () => subscriber.next(readKeyboardHeight())
  window.visualViewport?.addEventListener('resize', report)
  return () => window.visualViewport?.removeEventListener('resize', report)
}).pipe(distinctUntilChanged(), share())

export const useKeyboardHeight = () => {
  const [height, setHeight] = useState(readKeyboardHeight)
  useEffect(() => {
    const subscription = keyboardHeight$.subscribe(setHeight)
    return () => subscription.unsubscribe()
  }, [])
  return height
}

const touchKeyboard = window.matchMedia('(pointer: coarse)')

/** Whether fields open a keyboard on the screen. */
export const hasScreenKeyboard = () => touchKeyboard.matches

/** What else has the focus keeps it, such as a panel that has just opened, and so does a field with nothing to dismiss. */
export const dismissKeyboard = () => {
  if (!hasScreenKeyboard()) return
  const focused = document.activeElement
  if (focused instanceof HTMLElement && focused.matches('input, textarea')) focused.blur()
}

/** A field of a screen that is covered or on its way out doesn't count. */
export const isTyping = () => document.activeElement?.matches(':is(input, textarea):not([inert] *)') ?? false
