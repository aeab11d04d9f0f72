import { useEffect, useMemo, useState, type ReactNode } from 'react'
import { useSharedValue } from 'react-native-reanimated'
import { useLayout } from '@veltra/design/hooks'
import { getPercentageChange, getPriceChange } from './changes'
import { WINDOW_WIDTH } from './constants'
import { ChartContext } from './context'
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
  const active = useSharedValue(0)
  const x = useSharedValue(0)
  const [isActive, setIsActive] = useState(false)
  const { layout, onLayout } = useLayout()
  const chartWidth = layout.width || WINDOW_WIDTH

  const barChartCorrection = getBarChartCorrection(data.length, enableBarChartCorrection, chartWidth)
  const depthChartCorrection = useMemo(
    () => (enableDepthChartCorrection ? getDepthRanges(data, chartWidth) : undefined),
    [enableDepthChartCorrection, data, chartWidth],
  )
  const hasData = data.length > 0 && !isLoading
  const gestures = useTapAndPanGestureHandlers({ x, active, setIsActive, hasData, chartWidth })

  const index = useIndexByX(x, {
    length: data.length,
    chartWidth,
    barChartCorrection,
    hasBars: enableBarChartCorrection,
    depthChartCorrection,
  })
  const entryAtIndex = data[index]
  const xValues = useMemo(() => data.map(entry => entry.x), [data])
  const yValues = useMemo(() => data.map(entry => entry.y), [data])

  // One record for as long as nothing in it changes, so that a caller who keeps it isn't told again.
  const event = useMemo(
    () => ({
      isActive,
      entryAtIndex,
      percentageChange: getPercentageChange(data, entryAtIndex, locale),
      priceChange: getPriceChange(data, entryAtIndex),
    }),
    [isActive, data, entryAtIndex, locale],
  )
  useEffect(() => onActive?.(event), [event, onActive])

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
