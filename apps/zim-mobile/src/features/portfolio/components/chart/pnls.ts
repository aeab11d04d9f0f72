import { addMonths, addWeeks, endOfYesterday, max, min, startOfMonth, startOfWeek } from 'date-fns'
import { dateTimePresets } from '@veltra/app-shared/intl/dateTimePresets'
import type { ChartEntry } from '@veltra/charts/line/types'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { ChartPoint } from '@veltra/portfolio/history/series'

export type PnlGroup = 'weekly' | 'monthly'

const DAY_IN_MS = 86_400_000

const START_OF = { weekly: (date: Date) => startOfWeek(date), monthly: startOfMonth }
const END_OF = { weekly: (start: Date) => addWeeks(start, 1), monthly: (start: Date) => addMonths(start, 1) }

const toDay = (date: Date) => date.toISOString().slice(0, 10)

/** Adds up the profits and losses of each week or month, whose point bears the day in UTC on which it begins. */
export const accumulatePnls = (
  points: readonly ChartPoint[] = [],
  group: PnlGroup = 'weekly',
): ChartPoint[] => {
  const sums = new Map<string, NumberValue>()
  for (const { time, value } of points) {
    const day = toDay(START_OF[group](new Date(time * 1000)))
    sums.set(day, (sums.get(day) ?? new NumberValue(0)).add(value ?? 0))
  }
  return [...sums].map(([day, sum]) => ({ time: Date.parse(day) / 1000, value: sum.toNumber() }))
}

interface LabelOptions {
  locale: string
  group: PnlGroup
}

/** The days that a week or a month covers, up to yesterday. One that has just begun covers its first day alone. */
export const formatLabelByGroup = (entry: ChartEntry | undefined, { locale, group }: LabelOptions) => {
  if (!entry?.x) return ''
  const start = new Date(entry.x * 1000)
  const end = max([start, min([END_OF[group](start), endOfYesterday()])])
  return [...new Set([start, end].map(dateTimePresets.DATE_MED(locale)))].join(' - ')
}

/** East of Greenwich a week begins on the day after its first day in UTC. */
export const toLocalStart = (entry: ChartEntry, group: PnlGroup): ChartEntry => ({
  ...entry,
  x: START_OF[group](new Date(entry.x * 1000 + DAY_IN_MS - 1)).getTime() / 1000,
})
