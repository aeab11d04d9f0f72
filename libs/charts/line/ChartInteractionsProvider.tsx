/*
 * Holds what the parts of a chart share and hands it down as context. The gesture hook works on
 * the finger's position and on the active state; the position becomes an index, the index an
 * entry, and the entry the changes in percent and price. An effect reports these to `onActive`.
 * The width behind all this is measured further down, by the gesture view, which gets `onLayout`
 * from here.
 */
import { useEffect, useMemo, useState, type ReactNode } from 'react'
import { useSharedValue } from 'react-native-reanimated'
import { useLayout } from '@veltra/design/hooks'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { WINDOW_WIDTH } from './constants'
import { ChartContext } from './context'
import { usePercentageChange, usePriceChange } from './hooks/useChanges'
import { useIndexByX } from './hooks/useIndexByX'
import { useTapAndPanGestureHandlers } from './hooks/useTapAndPanGestureHandlers'
import { getBarChartCorrection, getDepthRanges } from './positions'
import type { ChartActiveEvent, ChartEntry } from './types'

export interface ChartInteractionsProviderProps {
  data: readonly ChartEntry[]
  /** For the parts that are given none. */
  color?: string
  colorKey?: string
  isLoading?: boolean
  locale?: string
  /** For bars that may leave a part of the width free. */
  enableBarChartCorrection?: boolean
  /** For entries that aren't evenly spaced. */
  enableDepthChartCorrection?: boolean
  /** Learns what lies under the finger, and when the chart comes to rest. */
  onActive?: (event: ChartActiveEvent) => void
  children?: ReactNode
}

export const ChartInteractionsProvider = ({
  data,
  color,
  colorKey,
  isLoading,
  locale = '',
  enableBarChartCorrection = false,
  enableDepthChartCorrection = false,
  onActive,
  children,
}: ChartInteractionsProviderProps) => {
  // Shared values, not state: animated styles can follow the finger through them without a render.
  // `isActive` is the state beside them, for what has to render.
  const active = useSharedValue(0)
  const x = useSharedValue(0)
  const [isActive, setIsActive] = useState(false)
  const { layout, onLayout } = useLayout()
  // The width is 0 until the first layout, so the window's width takes its place and positions can
  // be worked out from the first render on.
  const chartWidth = layout.width || WINDOW_WIDTH

  const barChartCorrection = getBarChartCorrection(data.length, enableBarChartCorrection, chartWidth)
  // Goes through the data, so it is kept until the data, the width or the setting changes. An
  // owner who makes the array anew in each render loses that gain.
  const depthChartCorrection = useMemo(
    () => (enableDepthChartCorrection ? getDepthRanges(data, chartWidth) : undefined),
    [enableDepthChartCorrection, data, chartWidth],
  )
  // Entries that are there while the chart loads count as none for the gestures.
  const hasData = data.length > 0 && !isLoading
  const gestures = useTapAndPanGestureHandlers({ x, active, setIsActive, hasData, chartWidth })

  const index = useIndexByX(x, {
    length: data.length,
    chartWidth,
    barChartCorrection,
    hasBars: enableBarChartCorrection,
    depthChartCorrection,
  })
  // Undefined when there are no entries, which the parts and `onActive` have to expect.
  const entryAtIndex = data[index]
  const xValues = useMemo(() => data.map(entry => entry.x), [data])
  const yValues = useMemo(() => data.map(entry => entry.y), [data])

  const percentageChange = usePercentageChange(data, entryAtIndex, locale)
  const priceChange = usePriceChange(data, entryAtIndex)
  const report = useEffectEvent(() => onActive?.({ isActive, entryAtIndex, percentageChange, priceChange }))
  // By value: a caller who renders with each event may make equal data anew, which would never end.
  const change = [percentageChange?.value, percentageChange?.initialValue].join()
  // Runs once after mounting and then when one of these values changes; `report` reads the newest
  // objects, so they needn't be listed. A new `onActive` function is a change too: an owner who
  // sets state in it has to keep the function the same between renders.
  useEffect(() => report(), [isActive, entryAtIndex?.x, entryAtIndex?.y, change, onActive])

  return (
    <ChartContext
      value={{
        ...gestures,
        active,
        x,
        isActive,
        data,
        entryAtIndex,
        xValues,
        yValues,
        contextColor: color,
        contextColorKey: colorKey,
        isLoading,
        locale,
        onLayout,
        chartWidth,
        barChartCorrection,
      }}
    >
      {children}
    </ChartContext>
  )
}
