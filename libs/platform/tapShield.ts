import type { GestureResponderEvent } from 'react-native'

/** Where in the window, in points. */
export type Place = { x: number; y: number }

/** How far the second of two taps may lie beside the first, in points. */
const SLIP = 32
/** No tap takes longer. Screen readers press without one, and must not be taken for the last that was caught. */
const TAP_MS = 1000

let shield: Place | undefined
let caughtAt = 0

/** Keeps taps from all that lies around a place, until the returned function is called. */
export const raiseShield = (place: Place) => {
  const own = { ...place }
  shield = own
  return () => {
    if (shield === own) shield = undefined
  }
}

/** A sheet on an iPhone counts `pageY` from its own edge, and only iPhones tell of `screenY`. */
export const getPlace = ({ nativeEvent }: GestureResponderEvent): Place => {
  const {
    pageX,
    pageY,
    screenX = pageX,
    screenY = pageY,
  }: typeof nativeEvent & Partial<Screened> = nativeEvent
  return { x: screenX, y: screenY }
}
type Screened = { screenX: number; screenY: number }

/** Only notes whether a touch that begins is caught: a list below whose finger is taken away can't be scrolled. */
export const catchTap = ({ x, y }: Place) => {
  const isCaught = shield && Math.abs(shield.x - x) <= SLIP && Math.abs(shield.y - y) <= SLIP
  caughtAt = isCaught ? Date.now() : 0
}

/** Makes of what a press does what all but a caught one does. */
export const unlessCaught = <Value>(press?: ((value: Value) => void) | null) =>
  press
    ? (value: Value) => {
        if (Date.now() - caughtAt > TAP_MS) press(value)
      }
    : undefined
