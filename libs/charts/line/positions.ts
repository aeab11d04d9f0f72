import { getExtent } from '../drawing/scale'
import { MAX_BAR_WIDTH } from './constants'
import type { ChartEntry, PixelRange } from './types'

// The functions marked as worklets also run beside the finger, away from the app's own thread.

export const getBarChartCorrection = (
  dataLength: number,
  isEnabled: boolean,
  chartWidth: number,
  maxBarWidth = MAX_BAR_WIDTH,
) => (isEnabled ? Math.max(0, chartWidth - dataLength * maxBarWidth) : 0)

/** Each entry reaches to the next one; the last has no room of its own. */
export const getDepthRanges = (data: readonly ChartEntry[], chartWidth: number): PixelRange[] => {
  const { min, max } = getExtent(data.map(({ x }) => x))
  const toPixels = (x: number) => (max > min ? ((x - min) * chartWidth) / (max - min) : 0)
  return data.slice(1).map((next, index) => ({ from: toPixels(data[index]!.x), to: toPixels(next.x) }))
}

const findRange = (ranges: readonly PixelRange[], x: number) => {
  'worklet'
  let [start, end] = [0, ranges.length]
  while (start < end) {
    const middle = (start + end) >> 1
    if (ranges[middle]!.to <= x) start = middle + 1
    else end = middle
  }
  return start
}

export interface IndexOptions {
  length: number
  chartWidth: number
  barChartCorrection: number
  hasBars?: boolean
  depthChartCorrection?: readonly PixelRange[]
}

/** Which entry is drawn at a position. */
export const getIndexByX = (
  x: number,
  { length, chartWidth, barChartCorrection, hasBars, depthChartCorrection }: IndexOptions,
) => {
  'worklet'
  if (depthChartCorrection) return findRange(depthChartCorrection, x)
  const last = Math.max(0, length - 1)
  const share = x / Math.max(1, chartWidth - barChartCorrection)
  const index = hasBars ? Math.floor(share * length) : Math.round(share * last)
  return Math.min(Math.max(index, 0), last)
}

/** Where a text begins that is centred on a position, but never leaves the chart. */
export const placeText = (center: number, textWidth: number, chartWidth: number) => {
  'worklet'
  const half = textWidth / 2
  if (center <= half) return 0
  if (chartWidth - center <= half) return chartWidth - textWidth
  return center - half
}

/** From 0 at the highest value to 1 at the lowest. */
export const toShareFromTop = (y: number, yValues: readonly number[]) => {
  const { min, max } = getExtent(yValues)
  return max > min ? (max - y) / (max - min) : 0.5
}

/** From 0 at the first entry to 1 at the last. */
export const toShareOfWidth = (index: number, length: number) => (length > 1 ? index / (length - 1) : 0)
