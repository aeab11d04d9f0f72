import { createSelector } from 'reselect'
import { openOrdersWebSocketsHaveLoadedSelector } from '@veltra/api/apiSlice/selectors'
import { FETCH_OPEN_ORDERS } from '@veltra/api/apiSlice/actions/openOrders'
import { featureFlagsHaveLoadedSelector } from '@veltra/app-shared/flags/selectors'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { RootState } from '@veltra/framework/state'
import { addUp, type Figure } from '@veltra/framework/sum'
import { futuresOpenOrdersSelector, isFuturesOpenOrdersLoadedSelector } from '@veltra/futures/slice/orders'
import { isFuturesTradingOfferedSelector } from '@veltra/market-data/futures'
import { portfolioBalanceFuturesHasErrorSelector } from '@veltra/portfolio/balances/errorStates'
import { apiErrorFromContextSelector } from '@veltra/portfolio/balances/selectors'
import { AllOpenOrdersCount } from './selectors'

const spotCountSelector = (state: RootState) => {
  if (!isAuthenticatedSelector(state)) return 0
  return openOrdersWebSocketsHaveLoadedSelector(state) ? AllOpenOrdersCount(state) : undefined
}
const futuresCountSelector = (state: RootState) => {
  if (featureFlagsHaveLoadedSelector(state) && !isFuturesTradingOfferedSelector(state)) return 0
  return isFuturesOpenOrdersLoadedSelector(state) ? futuresOpenOrdersSelector(state).length : undefined
}

const toFigure = (value: number | undefined, hasFailed: boolean): Figure => ({ value, hasFailed })

/** How many orders are open, and which are not known of. */
export const openOrdersCountSelector = createSelector(
  [
    createSelector(
      [
        spotCountSelector,
        state => apiErrorFromContextSelector(state, { context: FETCH_OPEN_ORDERS }) !== undefined,
      ],
      toFigure,
    ),
    createSelector([futuresCountSelector, portfolioBalanceFuturesHasErrorSelector], toFigure),
  ],
  (spot, futures) => addUp({ spot, futures }),
)
