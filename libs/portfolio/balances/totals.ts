import { mapValues } from 'es-toolkit/object'
import { createSelector } from 'reselect'
import { quoteSelector } from '@veltra/app-shared/appShared'
import {
  earnAllocatedBalancesSelector,
  earnOnHoldBalancesSelector,
  type AmountsByAsset,
} from '@veltra/earn/selectors'
import { NumberValue } from '@veltra/framework/NumberValue'
import { createCachedSelector } from '@veltra/framework/selectors'
import type { RootState, Selector } from '@veltra/framework/state'
import type { WithConversionFunctions } from './conversion'
import { BalancesHasErrors } from './errorStates'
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

const createEarnValueSelector = (amountsSelector: Selector<AmountsByAsset | null>) =>
  createTotalSelector(
    createSelector(
      [amountsSelector],
      amounts => amounts && mapValues(amounts, (balance = 0) => ({ balance })),
    ),
    sumCryptoBalances,
  )

const onHoldValueSelector = createEarnValueSelector(earnOnHoldBalancesSelector)
// At the prices of now. The exchange values them as well, but only when they are loaded.
export const allocatedValueSelector = createEarnValueSelector(earnAllocatedBalancesSelector)

/** Without what is allocated to earn. As long as that isn't known, what still counts as spot balance is left in. */
export const spotBalanceSelector = (state: RootState, params: WithConversionFunctions) => {
  const fiat = fiatBalanceSelector(state, params)
  const crypto = cryptoBalanceSelector(state, params)
  if (fiat === null || crypto === null) return null
  return new NumberValue(fiat)
    .add(crypto)
    .subtract(onHoldValueSelector(state, params) ?? 0)
    .toNumber()
}

export interface TotalParams extends WithConversionFunctions {
  /** The caller knows that more is to come. */
  isLoading?: boolean
}

/** The portfolio without open positions, collectibles and the futures wallet. */
export const totalBalanceSelector = (state: RootState, params: TotalParams) => {
  const spot = spotBalanceSelector(state, params)
  const parachain = parachainBalanceSelector(state, params)
  const allocated = allocatedValueSelector(state, params)
  const isKnown = !params.isLoading && !BalancesHasErrors(state)
  return isKnown && spot !== null && parachain !== null && allocated !== null
    ? spot + parachain + allocated
    : null
}
