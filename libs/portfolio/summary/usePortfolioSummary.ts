import { useSelector } from 'react-redux'
import { asyncScheduler, from, map, switchMap, throttleTime } from 'rxjs'
import { portfolioSummaryHasBeenInitialized } from '@veltra/api/apiSlice'
import { quoteSelector } from '@veltra/app-shared/appShared'
import { useFocusObservable } from '@veltra/framework/hooks'
import { DEFAULT_THROTTLE_MS } from '@veltra/market-data/constants'
import type { PortfolioValues } from './summary'

/** Only signed-in users need it. */
const loadService$ = () => from(import('./service')).pipe(map(({ portfolioService }) => portfolioService))

interface Options {
  throttleMs?: number
  isEnabled?: boolean
}

/** The exchange's own figures of the portfolio, live while the screen is focused. Null when there are none. */
export const usePortfolioSummary = ({ throttleMs = DEFAULT_THROTTLE_MS, isEnabled = true }: Options = {}): {
  portfolioSummary: PortfolioValues | null
  isLoading: boolean
} => {
  const isInitialized = useSelector(portfolioSummaryHasBeenInitialized)
  const [cached] = useFocusObservable(
    () => loadService$().pipe(map(service => service.getPortfolioSummaryCache())),
    [],
    { disabled: !isInitialized },
  )
  const [live] = useFocusObservable(
    () =>
      loadService$().pipe(
        switchMap(service => service.portfolioSummarySocket),
        throttleTime(throttleMs, asyncScheduler, { leading: true, trailing: true }),
      ),
    [throttleMs],
    { disabled: !isEnabled },
  )
  const quote = useSelector(quoteSelector)
  const latest = live ?? cached
  // After a change of the currency the last figures are still those in the old one.
  const isOfOtherCurrency = !!latest?.currency && latest.currency !== quote
  return {
    portfolioSummary: latest && !isOfOtherCurrency ? latest : null,
    // The cache is read a moment after it is there, in which the portfolio must not look empty.
    isLoading: !isInitialized || latest === undefined || isOfOtherCurrency,
  }
}
