import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { portfolioBalanceHasAnyErrorSelector } from '@veltra/portfolio/balances/errorStates'
import type { ChartPoint } from '@veltra/portfolio/history/series'

/** The series without the value of now, which can't be trusted while a part of the portfolio couldn't be loaded. */
export const useTrimChartDataBalance = (chartData?: readonly ChartPoint[]) => {
  const hasError = useSelector(portfolioBalanceHasAnyErrorSelector)
  return useMemo(() => (hasError ? chartData?.slice(0, -1) : chartData), [chartData, hasError])
}
