import { mapValues } from 'es-toolkit/object'
import { createSelector } from 'reselect'
import { quoteSelector } from '@veltra/app-shared/appShared'
import { earnOnHoldBalancesSelector } from '@veltra/earn/selectors'
import { createCachedSelector } from '@veltra/framework/selectors'
import type { RootState, Selector } from '@veltra/framework/state'
import type { WithConversionFunctions } from './conversion'
import { cryptoBalancesWithHistorySelector, fiatBalancesWithHistorySelector } from './selectors'
import { sumCryptoBalances, sumFiatBalances, sumParachainBalances } from './sums'

// All in the user's currency; null while the balances or their prices are not known.

type Sum = typeof sumFiatBalances

const createTotalSelector = (balancesSelector: Selector<Parameters<Sum>[0]>, sum: Sum) =>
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

const onHoldValueSelector = createTotalSelector(
  createSelector([earnOnHoldBalancesSelector], amounts => mapValues(amounts, (balance = 0) => ({ balance }))),
  sumCryptoBalances,
)

/** Without what is allocated to earn. As long as that isn't known, what still counts as spot balance is left in. */
export const spotBalanceSelector = (state: RootState, params: WithConversionFunctions) => {
  const fiat = fiatBalanceSelector(state, params)
  const crypto = cryptoBalanceSelector(state, params)
  return fiat === null || crypto === null ? null : fiat + crypto - (onHoldValueSelector(state, params) ?? 0)
}
