/*
 * Holds what the parts of a chart share, with defaults for a part outside any provider: no
 * entries, the window's width and no finger.
 */
import { createContext, use } from 'react'
import { makeMutable } from 'react-native-reanimated'
import { WINDOW_WIDTH } from './constants'
import type { ChartInteractionsContext } from './types'

/**
 * Made with makeMutable, since useSharedValue needs a component. It backs both active and x, so
 * nothing may write to it.
 */
const RESTING = makeMutable(0)

export const ChartContext = createContext<ChartInteractionsContext>({
  active: RESTING,
  x: RESTING,
  isActive: false,
  data: [],
  xValues: [],
  yValues: [],
  locale: '',
  chartWidth: WINDOW_WIDTH,
  barChartCorrection: 0,
})

export const useChartInteractionsContext = () => use(ChartContext)
