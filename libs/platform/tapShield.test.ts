import type { GestureResponderEvent } from 'react-native'
import { expect, it } from 'vitest'
import { catchTap, getPlace, isTapCaught, raiseShield } from './tapShield.ts'

const tapAt = (x: number, y: number, screenY?: number) =>
  ({
    nativeEvent: { pageX: x, pageY: y, ...(screenY !== undefined && { screenX: x, screenY }) },
  }) as never as GestureResponderEvent

it('catches taps around the last press while something new lies there, and none beside it', () => {
  const lower = raiseShield(getPlace(tapAt(100, 700)))
  expect([tapAt(110, 680), tapAt(140, 700), tapAt(100, 600)].map(catchTap)).toEqual([true, false, false])
  // The same place, told by a sheet that begins 60 points below the window's edge.
  expect(catchTap(tapAt(100, 640, 700))).toBe(true)
  expect(isTapCaught()).toBe(true)
  lower()
  expect(isTapCaught()).toBe(false)
  expect(catchTap(tapAt(100, 700))).toBe(false)
})
