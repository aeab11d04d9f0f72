import type { LayoutChangeEvent } from 'react-native'
import type { LongPressGesture, PanGesture } from 'react-native-gesture-handler'
import type { SharedValue } from 'react-native-reanimated'

/** One point of a series, which is a list of them from left to right. */
export interface ChartEntry {
  /** A time in seconds, or a price. */
  readonly x: number
  readonly y: number
}

export interface PercentageChange {
  /** From the first entry to the one under the finger, in percent. */
  value: number
  valueFormatted: string
  /** Over the whole series. */
  initialValue: number
  initialValueFormatted: string
}

export interface ChartActiveEvent {
  isActive: boolean
  entryAtIndex?: ChartEntry
  percentageChange?: PercentageChange
  priceChange?: number
}

/** What lies under one entry, in points from the left edge. */
export interface PixelRange {
  from: number
  to: number
}

export interface ChartInteractionsContext {
  /** 0 at rest and 1 while a finger scrubs. */
  active: SharedValue<number>
  /** Where the finger is, in points from the left edge. */
  x: SharedValue<number>
  isActive: boolean
  data: readonly ChartEntry[]
  /** What lies under the finger. */
  entryAtIndex?: ChartEntry
  xValues: readonly number[]
  yValues: readonly number[]
  contextColor?: string
  contextColorKey?: string
  isLoading?: boolean
  locale: string
  longPressHandler?: LongPressGesture
  panGesture?: PanGesture
  onLayout?: (event: LayoutChangeEvent) => void
  chartWidth: number
  /** What bars that don't fill the chart leave free on the right. */
  barChartCorrection: number
}
