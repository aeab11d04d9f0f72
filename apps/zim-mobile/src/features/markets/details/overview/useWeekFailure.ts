import { useDispatch, useSelector } from 'react-redux'
import { getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { fetchFuturesMarketOhlc } from '@veltra/futures/slice/actions'
import { fetchChartSummary } from '@veltra/market-data/assetPairDetails/actions'
import { useMarketParams } from '../hooks/useMarketParams'
import { useSummaries } from '../hooks/useSummaries'

/** Whether the figures of the market's week could not be loaded, and the way to try again. */
export const useWeekFailure = () => {
  const dispatch = useDispatch()
  const { baseSymbol, quoteSymbol, instrument } = useMarketParams()
  const request = instrument
    ? fetchFuturesMarketOhlc(instrument)
    : fetchChartSummary(baseSymbol + quoteSymbol)
  const hasLoadFailed = useSelector((state: RootState) => getLoading(state, request.type).hasFailed)
  const { week } = useSummaries()
  return { hasFailed: hasLoadFailed && !week, retry: () => void dispatch(request) }
}
