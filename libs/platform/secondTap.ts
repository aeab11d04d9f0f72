import { useLayoutEffect } from 'react'
import { raiseShield, type Place } from './tapShield'
import { whenDrawn } from './whenDrawn'

/** Until what has just come into view could be seen. */
const SEEN_AFTER_MS = 500

let lastPress: Place | undefined
let lower: (() => void) | undefined

export const notePress = (place: Place) => {
  lastPress = place
}

/** For what may be pressed twice in a row, as a button that leads back. */
export const forgetPress = () => {
  lastPress = undefined
}

/** Keeps the second of two taps from what has just come into view where the first one hit. All else can be pressed at once. */
export const dropSecondTap = () => {
  lower?.()
  if (!lastPress) return
  lower = raiseShield(lastPress)
  const lowerThis = lower
  void whenDrawn().then(() => setTimeout(lowerThis, SEEN_AFTER_MS))
}

/** Stands in all that opens over something else, or in its place. */
export const SecondTapDrop = () => {
  useLayoutEffect(dropSecondTap, [])
  return null
}
