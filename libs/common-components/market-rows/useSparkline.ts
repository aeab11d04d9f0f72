import type { MarketPeriod } from '@veltra/market-data/performance/market'
import { usePerformance } from '@veltra/market-data/performance/usePerformance'

const NO_LINE: readonly number[] = Object.freeze([])

/** The course of a market's price over a period, as its row shows it. */
export const useSparkline = ({
  handlePolling = true,
  ...market
}: MarketPeriod & { handlePolling?: boolean }) => {
  const { data, hasError = false } = usePerformance({ ...market, handlePolling })
  return {
    trendline: data?.trendline ?? NO_LINE,
    periodChange: data?.change ?? null,
    hasPerformanceError: hasError,
  }
}
