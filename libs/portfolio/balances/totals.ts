import { createSelector } from 'reselect'
import type { Balances } from '@veltra/api/apiSlice/actions/balances'
import { quoteSelector } from '@veltra/app-shared/appShared'
import { earnAllocatedBalanceSelector, earnOnHoldBalanceSelector } from '@veltra/earn/selectors'
import { createCachedSelector } from '@veltra/framework/selectors'
import type { RootState, Selector } from '@veltra/framework/state'
import type { WithConversionFunctions } from './conversion'
import {
  BalancesHasErrors,
  cryptoBalancesWithHistorySelector,
  fiatBalancesWithHistorySelector,
} from './selectors'
import { sumCryptoBalances, sumFiatBalances, sumParachainBalances } from './sums'

interface TotalParams extends WithConversionFunctions {
  isLoading: boolean
}

export const getConversionFunctions = (_state: RootState, { conversionFunctions }: WithConversionFunctions) =>
  conversionFunctions
export const getIsLoadingFromParams = (_state: RootState, { isLoading }: Pick<TotalParams, 'isLoading'>) =>
  isLoading

// All in the user's currency; null while the balances are not known.

const createTotalSelector = (balancesSelector: Selector<Balances | null>, sum: typeof sumFiatBalances) =>
  createCachedSelector(
    ({ conversionFunctions }: WithConversionFunctions) => conversionFunctions,
    ({ conversionFunctions }) =>
      createSelector([balancesSelector, quoteSelector], (balances, quote) =>
        sum(balances, quote, { toAppCurrency: conversionFunctions.getConvertedPriceToAppCurrency }),
      ),
  )

export const fiatBalanceSelector = createTotalSelector(fiatBalancesWithHistorySelector, sumFiatBalances)
export const cryptoBalanceSelector = createTotalSelector(cryptoBalancesWithHistorySelector, sumCryptoBalances)
export const parachainBalanceSelector = createTotalSelector(
  cryptoBalancesWithHistorySelector,
  sumParachainBalances,
)

/** Never null: what is missing counts as nothing. */
export const spotBalanceSelector = (state: RootState, params: WithConversionFunctions) =>
  (fiatBalanceSelector(state, params) ?? 0) +
  (cryptoBalanceSelector(state, params) ?? 0) -
  (earnOnHoldBalanceSelector(state) ?? 0)

/** The portfolio without open positions, collectibles and the futures wallet. */
export const totalBalanceSelector = (state: RootState, params: TotalParams) => {
  const fiat = fiatBalanceSelector(state, params)
  const crypto = cryptoBalanceSelector(state, params)
  const parachain = parachainBalanceSelector(state, params)
  const allocated = earnAllocatedBalanceSelector(state)
  const onHold = earnOnHoldBalanceSelector(state)
  if (fiat === null || crypto === null || parachain === null || allocated === null || onHold === null)
    return null
  if (params.isLoading || BalancesHasErrors(state)) return null
  return fiat + crypto + allocated + parachain - onHold
}
