import type { GestureResponderEvent } from 'react-native'

/** Where in the window, in points. */
export type Place = { x: number; y: number }

/** How far the second of two taps may lie beside the first, in points. */
const SLIP = 32

let shield: Place | undefined
let isCaught = false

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

/** The view around the app takes such a tap from the others by `onStartShouldSetResponderCapture`, and leaves them drags. */
export const catchTap = (event: GestureResponderEvent) => {
  const { x, y } = getPlace(event)
  isCaught = !!shield && Math.abs(shield.x - x) <= SLIP && Math.abs(shield.y - y) <= SLIP
  return isCaught
}

/** For the platform's own controls, which hear of a caught tap all the same. Screen readers press without one. */
export const isTapCaught = () => isCaught && !!shield
