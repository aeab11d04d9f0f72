import { renderHook } from '@testing-library/react'
import { afterEach, expect, it } from 'vitest'
import { learnTime } from '@veltra/api/exchangeTime'
import { useDatePicker } from './useDatePicker'

const HOUR_MS = 3_600_000
afterEach(() => learnTime(Date.now()))

it.each([-3, 3])('offers the time to come, also on a device whose clock is %d hours off', hours => {
  const now = Date.now() - hours * HOUR_MS
  learnTime(now)
  const { minimumDate, date } = renderHook(() => useDatePicker(new Date(now - 1))).result.current
  expect([minimumDate, date].map(time => Math.round((time!.getTime() - now) / HOUR_MS))).toEqual([0, 24])
})
