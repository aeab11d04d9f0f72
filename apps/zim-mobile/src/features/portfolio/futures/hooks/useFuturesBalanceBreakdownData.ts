import { isEqual } from 'es-toolkit/predicate'
import { distinctUntilChanged, EMPTY, map } from 'rxjs'
import type { NumberFormatter } from '@veltra/app-shared/formatting/numberFormatter'
import { useFocusObservable } from '@veltra/framework/hooks'
import { futuresBalancesService } from '@veltra/futures/balances/service'
import { DEFAULT_QUOTE_CURRENCY } from '@veltra/market-data/constants'
import type { ConversionFunctions } from '@veltra/portfolio/balances/conversion'
import { getFuturesBreakdown } from '../breakdown'

/** The figures of the futures account as the feed moves them; nothing until there is a price for them. */
export const useFuturesBalanceBreakdownData = (
  formatter: NumberFormatter,
  { getConvertedPriceToAppCurrency }: ConversionFunctions,
) => {
  const rate = getConvertedPriceToAppCurrency(DEFAULT_QUOTE_CURRENCY)
  const [breakdown] = useFocusObservable(() => {
    if (rate === null) return EMPTY
    // The latest figures come first, so that a new rate or currency shows at once.
    return futuresBalancesService.balancesSocket.pipe(
      map(({ flex_futures }) => getFuturesBreakdown(flex_futures, rate, formatter)),
      distinctUntilChanged(isEqual),
    )
  }, [rate, formatter])
  return breakdown
}
