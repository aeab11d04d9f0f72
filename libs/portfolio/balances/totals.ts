import { createSelector } from 'reselect'
import type { Balances } from '@veltra/api/apiSlice/actions/balances'
import { quoteSelector } from '@veltra/app-shared/appShared'
import { earnOnHoldBalanceSelector } from '@veltra/earn/selectors'
import { createCachedSelector } from '@veltra/framework/selectors'
import type { RootState, Selector } from '@veltra/framework/state'
import type { WithConversionFunctions } from './conversion'
import { cryptoBalancesWithHistorySelector, fiatBalancesWithHistorySelector } from './selectors'
import { sumCryptoBalances, sumFiatBalances, sumParachainBalances } from './sums'

// All in the user's currency; null while the balances or their prices are not known.

const createTotalSelector = (balancesSelector: Selector<Balances | null>, sum: typeof sumFiatBalances) =>
  createCachedSelector(
    ({ conversionFunctions }: WithConversionFunctions) => conversionFunctions,
    ({ conversionFunctions: { loaded, getConvertedPriceToAppCurrency: toAppCurrency } }) =>
      createSelector([balancesSelector, quoteSelector], (balances, quote) =>
        loaded ? sum(balances, quote, { toAppCurrency }) : null,
      ),
  )

export const fiatBalanceSelector = createTotalSelector(fiatBalancesWithHistorySelector, sumFiatBalances)
export const cryptoBalanceSelector = createTotalSelector(cryptoBalancesWithHistorySelector, sumCryptoBalances)
export const parachainBalanceSelector = createTotalSelector(
  cryptoBalancesWithHistorySelector,
  sumParachainBalances,
)

/** Without what is allocated to earn. As long as that isn't known, what still counts as spot balance is left in. */
export const spotBalanceSelector = (state: RootState, params: WithConversionFunctions) => {
  const fiat = fiatBalanceSelector(state, params)
  const crypto = cryptoBalanceSelector(state, params)
  return fiat === null || crypto === null ? null : fiat + crypto - (earnOnHoldBalanceSelector(state) ?? 0)
}
