import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { dropSecondTap, notePress } from './secondTap'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const isShielded = () => document.querySelector('[aria-hidden="true"]') !== null

it('keeps a second tap from what comes into view, and no tap once nobody taps twice any more', async () => {
  notePress({ x: 100, y: 700 })
  vi.advanceTimersByTime(900)
  dropSecondTap()
  expect(isShielded()).toBe(true)
  await vi.advanceTimersByTimeAsync(400)
  expect(isShielded()).toBe(false)
  // Whoever goes back later has long lifted the finger.
  dropSecondTap()
  expect(isShielded()).toBe(false)
})
