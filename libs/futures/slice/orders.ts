import { createSelector } from 'reselect'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { featureFlagsHaveLoadedSelector } from '@veltra/app-shared/flags/selectors'
import { loadingActionSelector } from '@veltra/framework/loading'
import { createCachedSelector } from '@veltra/framework/selectors'
import type { RootState, Selector } from '@veltra/framework/state'
import { isFuturesTradingOfferedSelector } from '@veltra/market-data/futures'
import { mayHaveFuturesAccountSelector } from './access'
import { cancelAllFuturesOrder, cancelFuturesOrders } from './actions'
import type { ById } from './state'

const createListSelector = <Value>(byIdSelector: Selector<ById<Value> | null>) =>
  createSelector([byIdSelector], (byId): readonly Value[] => (byId ? Object.values(byId) : EMPTY_ARRAY))

const createOfInstrumentSelector = <Value extends { instrument: string }>(
  listSelector: Selector<readonly Value[]>,
) =>
  createCachedSelector(
    ({ instrument = '' }: { instrument?: string }) => instrument,
    ({ instrument }) =>
      createSelector([listSelector], list => {
        const ofInstrument = list.filter(entry => entry.instrument === instrument)
        return ofInstrument.length > 0 ? ofInstrument : (EMPTY_ARRAY as readonly Value[])
      }),
  )

/** By order id; null until they are known. */
export const futuresOpenOrdersCollectionSelector = ({ futures }: RootState) => futures.openOrders
export const futuresOpenOrdersSelector = createListSelector(futuresOpenOrdersCollectionSelector)
export const futuresOpenOrdersByInstrumentSelector = createOfInstrumentSelector(futuresOpenOrdersSelector)
export const hasOpenFuturesOrdersSelector = (state: RootState) => futuresOpenOrdersSelector(state).length > 0
export const hasOpenFuturesOrdersForInstrumentSelector = (
  state: RootState,
  parameters: { instrument?: string },
) => futuresOpenOrdersByInstrumentSelector(state, parameters).length > 0
/** Who has no account at the venue, or may not use it, has no orders there, and no feed will ever say so. */
export const isFuturesOpenOrdersLoadedSelector = (state: RootState) =>
  futuresOpenOrdersCollectionSelector(state) !== null || !mayHaveFuturesAccountSelector(state)
export const isFuturesOrderCancellingSelector = (state: RootState) =>
  loadingActionSelector(state, cancelFuturesOrders.type) ||
  loadingActionSelector(state, cancelAllFuturesOrder.type)

/** The user's own trades by id; null until they are known. */
export const futuresTradesMapSelector = ({ futures }: RootState) => futures.trades
export const futuresTradesSelector = createListSelector(futuresTradesMapSelector)
/** Where futures can't be traded, no feed tells of trades either. */
export const areFuturesTradesLoadedSelector = (state: RootState) =>
  futuresTradesMapSelector(state) !== null ||
  !mayHaveFuturesAccountSelector(state) ||
  (featureFlagsHaveLoadedSelector(state) && !isFuturesTradingOfferedSelector(state))
export const futuresTradesByInstrumentSelector = createOfInstrumentSelector(futuresTradesSelector)
