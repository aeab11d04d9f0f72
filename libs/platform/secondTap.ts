import { useLayoutEffect } from 'react'
import { raiseShield, type Place } from './tapShield'
import { whenDrawn } from './whenDrawn'

/** Until what has just come into view could be seen. */
const SEEN_AFTER_MS = 300
/** Who presses a second time does so within this time of the first. */
const SECOND_WITHIN_MS = 1000

let lastPress: Place | undefined
let pressedAt = 0
let hasLedBack = false
let lower: (() => void) | undefined

export const notePress = (place: Place) => {
  lastPress = place
  pressedAt = Date.now()
  hasLedBack = false
}

/** The button that leads back may be pressed twice in a row, where there is one again. */
export const noteWayBack = () => {
  hasLedBack = true
}

/**
 * Keeps the second of two taps from what has just come into view where the first one hit, or moves there as what was pressed
 * goes. All else can be pressed at once.
 */
export const dropSecondTap = (hasWayBack = false) => {
  lower?.()
  if (!lastPress || Date.now() - pressedAt > SECOND_WITHIN_MS || (hasLedBack && hasWayBack)) return
  lower = raiseShield(lastPress)
  const lowerThis = lower
  void whenDrawn().then(() => setTimeout(lowerThis, SEEN_AFTER_MS))
}

/** Stands in all that opens over something else, or in its place. */
export const SecondTapDrop = () => {
  useLayoutEffect(() => dropSecondTap(), [])
  return null
}

/** The same for what is no screen itself: nothing else tells that the one below comes into view again. */
export const OverlayTapDrop = () => {
  useLayoutEffect(() => {
    dropSecondTap()
    return () => dropSecondTap()
  }, [])
  return null
}
