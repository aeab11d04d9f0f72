/*
 * Follows taps from `catchTap` to the press that `unlessCaught` lets through or drops. The clock
 * is faked, so time passes only where a test moves it.
 */
import type { GestureResponderEvent } from 'react-native'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { catchTap, getPlace, raiseShield, unlessCaught } from './tapShield.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const placeOf = (x: number, y: number, screenY?: number) =>
  getPlace({
    nativeEvent: { pageX: x, pageY: y, ...(screenY !== undefined && { screenX: x, screenY }) },
  } as never as GestureResponderEvent)

const isHeard = () => {
  const press = vi.fn()
  unlessCaught(press)?.('press')
  return press.mock.calls.length === 1
}

it('catches taps around the last press while something new lies there, and none beside it', () => {
  const lower = raiseShield(placeOf(100, 700))
  const tap = (place: ReturnType<typeof placeOf>) => {
    catchTap(place)
    return isHeard()
  }
  // With a slip of 32, a tap 10 across and 20 up is caught, while 40 across or 100 up is not.
  expect([placeOf(110, 680), placeOf(140, 700), placeOf(100, 600)].map(tap)).toEqual([false, true, true])
  // The same place, told by a sheet that begins 60 points below the window's edge.
  expect(tap(placeOf(100, 640, 700))).toBe(false)
  // Its finger lifts later.
  lower()
  // Lowering clears the place but not the time of the caught tap, so its press is still dropped.
  expect(isHeard()).toBe(false)
  expect(tap(placeOf(100, 700))).toBe(true)
})

it('hears a screen reader, which presses without a tap, though the last tap was caught', () => {
  raiseShield(placeOf(100, 700))
  catchTap(placeOf(100, 700))
  // Past the 1000 ms for which a caught tap counts.
  vi.advanceTimersByTime(1100)
  expect(isHeard()).toBe(true)
})
