/*
 * Reads the price alerts from the store and turns them into what lists and market screens show.
 * Plain selectors return the raw lists, flags and errors; the formatted ones join the raw alerts
 * with the known futures contracts and leave out alerts whose market can't be told. Selectors for
 * one market are created per key of getMarketKey, the key under which its alerts are also looked
 * up, so a pair and its future don't share results.
 */
import { createSelector } from 'reselect'
import type { AlertId, MarketAlertTrigger } from '@veltra/api/operations/alertRecords'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { createLoadingSelector, getLoading } from '@veltra/framework/loading'
import { createCachedSelector } from '@veltra/framework/selectors'
import type { RootState } from '@veltra/framework/state'
import { mapFuturesInstrumentsSelector } from '@veltra/market-data/futures'
import {
  deleteActivePriceAlerts,
  loadActivePriceAlerts,
  loadHistoryPriceAlerts,
  loadMoreActivePriceAlerts,
  loadMoreHistoryPriceAlerts,
  type AlertMarket,
} from './actions'
import { getMarketKey } from './getMarketKey'
import {
  formattedActivePriceAlertItem,
  formattedHistoryPriceAlertItem,
  parseAlertPrice,
  type Contracts,
  type FormattedHistoryPriceAlertItem,
  type FormattedPriceAlertItem,
} from './priceAlertItem'

/** How many alerts the screen of a market shows. */
export const MARKET_ALERTS_LIMIT = 10

/** Null until they have loaded. */
export const activePriceAlertItemsSelector = ({ priceAlerts }: RootState) => priceAlerts.activeItems
/**
 * An empty list counts as loaded: the user simply has no alerts.
 */
export const isActivePriceAlertsLoadingInitiallySelector = (state: RootState) =>
  activePriceAlertItemsSelector(state) === null
/**
 * Counts the raw alerts, including those that formatting leaves out, so it can be higher than the
 * number of rows.
 */
export const activePriceAlertsCountSelector = (state: RootState) =>
  activePriceAlertItemsSelector(state)?.length ?? 0
export const hasMoreActivePriceAlertsSelector = ({ priceAlerts }: RootState) => priceAlerts.hasMoreActive
/**
 * Null at first, then whatever errorFetchActiveAlerts stored last.
 */
export const errorFetchActiveAlertsSelector = ({ priceAlerts }: RootState) => priceAlerts.errorsActiveAlerts
export const loadActivePriceAlertsLoadingSelector = createLoadingSelector(loadActivePriceAlerts)
/**
 * Tracked by its own action, apart from the first load, so a list can stay on screen while its
 * next page loads.
 */
export const loadMoreActivePriceAlertsLoadingSelector = createLoadingSelector(loadMoreActivePriceAlerts)
/** Nobody has asked for the next page again since. */
export const hasLoadMoreActivePriceAlertsFailedSelector = (state: RootState) =>
  getLoading(state, loadMoreActivePriceAlerts).hasFailed

/** Null until they have loaded. */
export const historyPriceAlertItemsSelector = ({ priceAlerts }: RootState) => priceAlerts.historyItems
export const isHistoryPriceAlertsLoadingInitiallySelector = (state: RootState) =>
  historyPriceAlertItemsSelector(state) === null
export const historyPriceAlertsCountSelector = (state: RootState) =>
  historyPriceAlertItemsSelector(state)?.length ?? 0
export const hasMoreHistoryPriceAlertsSelector = ({ priceAlerts }: RootState) => priceAlerts.hasMoreHistory
export const errorFetchHistoryAlertsSelector = ({ priceAlerts }: RootState) => priceAlerts.errorsHistoryAlerts
export const loadHistoryPriceAlertsLoadingSelector = createLoadingSelector(loadHistoryPriceAlerts)
export const loadMoreHistoryPriceAlertsLoadingSelector = createLoadingSelector(loadMoreHistoryPriceAlerts)
/** Nobody has asked for the next page again since. */
export const hasLoadMoreHistoryPriceAlertsFailedSelector = (state: RootState) =>
  getLoading(state, loadMoreHistoryPriceAlerts).hasFailed

/**
 * Follows the request, not single alerts. The ids come from the state, which holds those of the
 * last request.
 */
const isDeletingSelector = createLoadingSelector(deleteActivePriceAlerts)
/** None once the request has ended, so that an alert that could not be deleted can be used again. */
export const deletingPriceAlertIdsSelector = (state: RootState): readonly AlertId[] =>
  isDeletingSelector(state) ? state.priceAlerts.deletingItemsId : EMPTY_ARRAY

export const allActivePriceAlertByAssetPairItemsSelector = ({ priceAlerts }: RootState) =>
  priceAlerts.activeItemsByAssetPair
/** Absent until they have loaded. */
export const priceAlertsOfMarketSelector = (
  { priceAlerts }: RootState,
  market: AlertMarket,
): readonly MarketAlertTrigger[] | undefined => priceAlerts.activeItemsByAssetPair[getMarketKey(market)]

/**
 * An alert that can't be formatted becomes an empty array, which flatMap removes; the others keep
 * their order.
 */
const format = (triggers: readonly MarketAlertTrigger[], contracts: Contracts) =>
  triggers.flatMap(trigger => formattedActivePriceAlertItem(trigger, contracts) ?? [])

/**
 * Depends on the contracts too, so an alert left out for want of its contract appears once that is
 * known, without loading the alerts again.
 */
export const formattedActivePriceAlertItemsSelector = createSelector(
  [activePriceAlertItemsSelector, mapFuturesInstrumentsSelector],
  (triggers, contracts): readonly FormattedPriceAlertItem[] => format(triggers ?? EMPTY_ARRAY, contracts),
)

/**
 * Works like the active list, but the ids are made up during formatting, as the logs have none.
 */
export const formattedHistoryPriceAlertItemsSelector = createSelector(
  [historyPriceAlertItemsSelector, mapFuturesInstrumentsSelector],
  (logs, contracts): readonly FormattedHistoryPriceAlertItem[] =>
    (logs ?? EMPTY_ARRAY).flatMap(log => formattedHistoryPriceAlertItem(log, contracts) ?? []),
)

/** The user's alerts for the price of one market that haven't gone off. */
export const priceAlertsActiveByPairSelector = createCachedSelector(getMarketKey, (market: AlertMarket) =>
  createSelector(
    [state => priceAlertsOfMarketSelector(state, market), mapFuturesInstrumentsSelector],
    (triggers, contracts): readonly MarketAlertTrigger[] =>
      triggers?.filter(trigger => {
        // What was parsed has base, quote and instrument, so it can be given to getMarketKey like
        // a market. An alert that can't be parsed is dropped, even though it is stored under this
        // market.
        const parsed = parseAlertPrice(trigger, contracts)
        return parsed && getMarketKey(parsed) === getMarketKey(market)
      }) ?? EMPTY_ARRAY,
  ),
)

/** The alerts that the screen of a market shows: its own, and as many of other markets as there is room for. */
export const marketDetailsPriceAlertsSelector = createCachedSelector(getMarketKey, (market: AlertMarket) =>
  createSelector(
    [
      state => priceAlertsOfMarketSelector(state, market),
      formattedActivePriceAlertItemsSelector,
      mapFuturesInstrumentsSelector,
    ],
    (triggers, allAlerts, contracts) => {
      // Cut before formatting, so an alert that formatting drops isn't replaced by a later one of
      // this market; its place goes to the others.
      const currentAssetScreenAlerts = format((triggers ?? []).slice(0, MARKET_ALERTS_LIMIT), contracts)
      // Compared by market and not by the ids shown, so that with 12 own alerts the last two don't
      // turn up among the others.
      const others = allAlerts.filter(alert => getMarketKey(alert) !== getMarketKey(market))
      // The own alerts number at most the limit, so the end of the slice is never negative: 4 of
      // them leave room for 6 others, and 10 leave none.
      return {
        currentAssetScreenAlerts,
        otherAlerts: others.slice(0, MARKET_ALERTS_LIMIT - currentAssetScreenAlerts.length),
      }
    },
  ),
)
