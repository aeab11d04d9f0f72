import { expect, it } from 'vitest'
import { groupByMonth } from './months'

const rateAt = (...moment: [year: number, month: number, day: number, hour: number]) => ({
  // Days and months are those of the device.
  timestamp: new Date(...moment).toISOString(),
  fundingRate: 1,
  relativeFundingRate: 0.1,
})

it('lists the newest month first, each day under one date', () => {
  const rates = [rateAt(2026, 1, 2, 1), rateAt(2026, 1, 1, 5), rateAt(2026, 1, 1, 0), rateAt(2026, 0, 31, 23)]
  const months = groupByMonth(rates).map(rows =>
    rows.map(({ type, date }) => (type === 'header' ? `day ${date.getDate()}` : date.getHours())),
  )
  expect(months).toEqual([
    ['day 2', 1, 'day 1', 5, 0],
    ['day 31', 23],
  ])
})
