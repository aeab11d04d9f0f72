/*
 * Checks createTimes against real time zones: moved times must read like local clocks, and must
 * keep rising when an hour comes twice in autumn.
 */
import { expect, it } from 'vitest'
import { createTimes } from './times'

const MINUTE = 60
const at = (iso: string) => Date.parse(iso) / 1000

const show = (timeZone: string, resolution: number, times: readonly string[]) => {
  const { move, formatTime } = createTimes({ timeZone, resolution, locale: 'en-GB' })
  // formatTime writes in UTC, so local hours appear only if the time went through move first.
  return times.map(time => formatTime(move(at(time)) as never))
}

it('shows each time by the clocks that held then', () => {
  expect(show('Europe/Berlin', 60, ['2026-07-01T10:00Z', '2026-12-01T10:00Z'])).toEqual([
    '1 Jul, 12:00',
    '1 Dec, 11:00',
  ])
  expect(show('Asia/Kolkata', 60, ['2026-07-01T10:00Z'])).toEqual(['1 Jul, 15:30'])
  // Bars of a day are not moved; by New York's clocks this one would read 30 June.
  expect(show('America/New_York', 1440, ['2026-07-01T00:00Z'])).toEqual(['1 Jul 2026'])
})

it.each([1, 5, 15, 30, 60, 240])(
  'lets times rise while the clocks are put back, for bars of %i minutes',
  resolution => {
    const { move } = createTimes({ timeZone: 'Europe/Berlin', resolution, locale: 'en' })
    // These twelve hours contain the change in Berlin, at 01:00 UTC on 25 October.
    const start = at('2026-10-24T20:00Z')
    const bars = Array.from(
      { length: (12 * 60) / resolution },
      (_, index) => start + index * resolution * MINUTE,
    )
    const moved = bars.map(move)
    expect(moved.toSorted((one, other) => one - other)).toEqual(moved)
    // Sorting would let equal times pass, so their number is checked as well.
    expect(new Set(moved).size).toBe(moved.length)
    // Well after the change, the plain winter offset of one hour must hold again.
    expect(moved.at(-1)).toBe((bars.at(-1) ?? 0) + 3600)
  },
)
