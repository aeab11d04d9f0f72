import { useState } from 'react'
import { getExchangeTime } from '@veltra/api/exchangeTime'

const MINUTE_MS = 60_000
const DAY_MS = 24 * 60 * MINUTE_MS
const LONGEST_DAYS = 365

/** A moment of the next year, tomorrow at first, whatever the device takes for now. */
export const useDatePicker = (initialDate?: Date | null) => {
  const [now] = useState(getExchangeTime)
  const minimumDate = new Date(now + MINUTE_MS)
  const isAhead = initialDate && initialDate > minimumDate
  const [date, onDateChange] = useState<Date | undefined>(isAhead ? initialDate : new Date(now + DAY_MS))
  return { date, onDateChange, minimumDate, maximumDate: new Date(now + LONGEST_DAYS * DAY_MS) }
}
