import { useEffect, useMemo } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import {
  fetchFuturesHistoricalFundingRates,
  setFuturesHistoricalFundingRates,
} from '@veltra/futures/slice/actions'
import { futuresHistoricalFundingRatesSelector } from '@veltra/futures/slice/selectors'
import { groupByMonth } from '../months'

const hasFailedSelector = (state: RootState) =>
  getLoading(state, fetchFuturesHistoricalFundingRates).hasFailed

/** The past funding rates of a market by month, the newest first; no months until they are loaded. */
export const useFundingRates = (instrument: string) => {
  const dispatch = useDispatch()
  const rates = useSelector(futuresHistoricalFundingRatesSelector)
  const hasFailed = useSelector(hasFailedSelector)

  useEffect(() => {
    // An answer that came after its screen had closed would be taken for this market's.
    dispatch(setFuturesHistoricalFundingRates(instrument))
    dispatch(fetchFuturesHistoricalFundingRates(instrument))
    return () => void dispatch(setFuturesHistoricalFundingRates(instrument))
  }, [dispatch, instrument])

  return {
    months: useMemo(() => rates && groupByMonth(rates), [rates]),
    hasFailed: hasFailed && !rates,
    refetch: () => dispatch(fetchFuturesHistoricalFundingRates(instrument)),
  }
}
