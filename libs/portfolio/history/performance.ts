import type { ChartPoint } from './series'

export interface ChartMark {
  value: number
  /** Of the first point with that value; -1 when there is none. */
  index: number
  text: string
}

interface Formatter {
  format: (value: number) => string
}

/** The lowest and the highest point. */
export const getHighLow = (points: readonly ChartPoint[], prefix: string, formatter?: Formatter) => {
  const values = points.map(({ value }) => value).filter(value => value !== null)
  const createMark = (value: number): ChartMark => ({
    value,
    index: points.findIndex(point => point.value === value),
    text: prefix + (formatter?.format(value) ?? ''),
  })
  return {
    low: createMark(values.length ? Math.min(...values) : 0),
    high: createMark(values.length ? Math.max(...values) : 0),
  }
}

/** In percent; none where the reference is nothing. */
export const getPercentChange = (current?: number | null, reference?: number | null) => {
  if (typeof current !== 'number' || !reference) return undefined
  const change = 100 * Math.abs(1 - current / reference)
  return current > reference ? change : -change || 0
}
