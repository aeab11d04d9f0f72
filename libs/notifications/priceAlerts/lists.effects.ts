/*
 * Turns requests to load, continue or refresh alerts into calls for pages and stores what comes
 * back. createList builds the same group of effects for waiting alerts and for the history, while
 * createMarketLoad serves one market at a time. Waiting alerts are read through createRead, which
 * corrects an answer by the shared record of what the user has just sent. A refresh becomes an
 * ordinary load and so passes the same pauses and filters, and a created, changed or removed alert
 * leads to one once things have settled.
 */
import {
  debounceTime,
  filter,
  groupBy,
  map,
  mergeMap,
  skipWhile,
  switchMap,
  take,
  takeUntil,
  throttleTime,
  withLatestFrom,
  type MonoTypeOperatorFunction,
  type SchedulerLike,
} from 'rxjs'
import type { AlertsPage, AlertsQuery, MarketAlertTrigger } from '@veltra/api/operations/alertRecords'
import { parseApiError } from '@veltra/api/errorCodes/parseApiError'
import type { getMarketAlertTriggerLogs, getMarketAlertTriggers } from '@veltra/api/operations/markets'
import { SETTLED_AFTER_MS } from '@veltra/api/sentSettings'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { Action } from '@veltra/framework/createAction'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type Effect } from '@veltra/framework/effects'
import { retryFailed } from '@veltra/framework/loading'
import { sessionChange$ } from '@veltra/framework/session'
import type { RootState } from '@veltra/framework/state'
import * as actions from './actions'
import { getMarketKey } from './getMarketKey'
import { formattedPairName, getMarketOfAlert, MAX_ALERTS_PER_PAGE } from './priceAlertItem'
import * as selectors from './selectors'
import type { SentAlerts } from './sentAlerts'

export interface ListsClient {
  getMarketAlertTriggers: typeof getMarketAlertTriggers
  getMarketAlertTriggerLogs: typeof getMarketAlertTriggerLogs
}

/**
 * Used when the action names no limit, or 0.
 */
const MAX_ALERTS_OF_MARKET = 10
/**
 * In milliseconds. Of loads at 0, 500 and 1500, the first goes out at once, the second is dropped
 * and the third goes out at 2000.
 */
const PAUSE = 2000

/** The last of several loads in a row happens too: it may ask for more, or for what has changed meanwhile. */
const withPauses = (scheduler?: SchedulerLike): MonoTypeOperatorFunction<Action> =>
  throttleTime(PAUSE, scheduler, { leading: true, trailing: true })

/**
 * Checked after the pause, so a load that was held back is dropped if the user has signed out by
 * then.
 */
const isSignedIn = (_action: Action, state: RootState) => isAuthenticatedSelector(state)

/** Nothing comes after the last page. */
const hasNext = (page?: AlertsPage<unknown> | null) => Number(page?.next_offset ?? 0) > 0

type Load = (params?: AlertsQuery) => Action & { payload: { params: AlertsQuery } }

/**
 * What differs between the two lists. The effects of createList know them only through these
 * members, so they hold no names of actions or state.
 */
interface List<Item> {
  load: Load & { type: string }
  loadMore: Load & { type: string }
  refetch: { type: string }
  getPage: (query: AlertsQuery) => Promise<{ data: { result?: AlertsPage<Item> | null } }>
  /** Of the first page. */
  sort?: AlertsQuery['sort']
  /**
   * Null means that no load has been stored yet, in contrast to an empty list.
   */
  itemsSelector: (state: RootState) => readonly Item[] | null
  hasMoreSelector: (state: RootState) => boolean
  isLoadingSelector: (state: RootState) => boolean
  /**
   * Replaces the whole list, so whoever adds a page has to pass the old items too.
   */
  store: (items: readonly Item[]) => Action
  setHasMore: (hasMore: boolean) => Action
  setError: (error?: unknown) => Action
}

const createList = <Item>(list: List<Item>, scheduler?: SchedulerLike): readonly Effect[] => {
  const { itemsSelector, store, setHasMore, setError } = list
  // The params of the action come last in the query and win over the defaults: a refresh with
  // limit 45 asks for 45, not for a page. A next page that had failed is asked for again at the
  // end, after store and setHasMore, because its offset is the length of the stored list and it
  // passes only if more is to come.
  const load$ = createLoadingStateEpic(
    list.load,
    ({ payload }) =>
      list.getPage({ limit: MAX_ALERTS_PER_PAGE, ...(list.sort && { sort: list.sort }), ...payload.params }),
    ({ data: { result } }, _action, state) => [
      store(result?.items ?? []),
      setHasMore(hasNext(result)),
      ...retryFailed(state, list.loadMore()),
    ],
    {
      filter: isSignedIn,
      // Takes away the error of an earlier attempt as a new one starts.
      onBeforeAsyncAction: () => setError(),
      // Items aren't touched, so the list stays readable beside the error.
      onCatchError: error => setError(parseApiError(error)),
      scheduler,
    },
  )
  // Continues where the list ends: with 30 items held the offset is 30. Asking again while a page
  // runs is ignored, since it would have the same offset and fetch the same page twice.
  const loadMore$ = createLoadingStateEpic(
    list.loadMore,
    ({ payload }, state) =>
      list.getPage({
        limit: MAX_ALERTS_PER_PAGE,
        offset: itemsSelector(state)?.length ?? 0,
        ...payload.params,
      }),
    ({ data: { result } }, _action, state) => [
      store([...(itemsSelector(state) ?? []), ...(result?.items ?? [])]),
      setHasMore(hasNext(result)),
    ],
    {
      // A page belongs to the list at whose end it was asked for, which a load replaces.
      filter: (_action, state) => list.hasMoreSelector(state) && !list.isLoadingSelector(state),
      cancelStream: ofType(list.load),
      whileRunning: 'ignore',
      scheduler,
    },
  )
  // A list says only once that its end is reached, and a load may leave it there.
  const loadMoreLater$: Effect = (action$, state$) =>
    action$.pipe(
      ofType(list.loadMore),
      filter(() => itemsSelector(state$.value) !== null && list.isLoadingSelector(state$.value)),
      switchMap(action =>
        state$.pipe(
          skipWhile(list.isLoadingSelector),
          take(1),
          map(() => action),
          takeUntil(sessionChange$),
        ),
      ),
    )
  // With 45 items it loads 45, so the list keeps its length; with 3, or before anything was
  // loaded, it loads one page.
  const refetch$: Effect = (action$, state$) =>
    action$.pipe(
      ofType(list.refetch.type),
      // A page at least: a new alert would push out the last one, which nobody could scroll to.
      map(() =>
        list.load({ limit: Math.max(itemsSelector(state$.value)?.length ?? 0, MAX_ALERTS_PER_PAGE) }),
      ),
    )
  // Only load$ is given the paused actions. loadMore$ sees each load as it is sent, so a running
  // page is cancelled at once, even if the load that replaces it still waits for its pause.
  return [
    (action$, state$) => load$(action$.pipe(ofType(list.load), withPauses(scheduler)), state$),
    loadMore$,
    loadMoreLater$,
    refetch$,
  ]
}

/** With what the user has just done to alerts, which the exchange may not show yet. */
const createRead =
  (client: ListsClient, sent: SentAlerts) =>
  async (query: AlertsQuery, isOfPage: (alert: MarketAlertTrigger) => boolean) => {
    // Has to come before the request, so that the correction can count from when the reading began
    // and not from when the answer came.
    const correct = sent.beginRead()
    const { result } = (await client.getMarketAlertTriggers({ query })).data
    // A missing result counts as no alerts. It then has no next offset either, so the list ends
    // there.
    const items = [...correct(result?.items ?? [], isOfPage)]
    return { data: { result: { ...result, items } } }
  }

const createMarketLoad = (read: ReturnType<typeof createRead>, scheduler?: SchedulerLike): Effect => {
  const load$ = createLoadingStateEpic(
    actions.loadActivePriceAlertsByAssetPair,
    ({ payload: { params } }) => {
      const { base, quote, instrument, limit } = params
      // For XBT and USD the query names "BTC/USD", while the answer is stored under the key
      // "XBT/USD". A future goes by its symbol in both places.
      const query: AlertsQuery = {
        limit: limit || MAX_ALERTS_OF_MARKET,
        sort: 'created',
        market_is_future: !!instrument,
        market_pair_name: instrument ?? formattedPairName({ pairName: `${base}/${quote}`, action: 'create' }),
      }
      // Tells the correction which alerts belong here. Without it, a new alert for ETH/USD would
      // turn up among those of XBT/USD.
      return read(query, alert => getMarketOfAlert(alert) === getMarketKey(params))
    },
    ({ data }, { payload }) =>
      actions.storeActivePriceAlertsByAssetPair(getMarketKey(payload.params), data.result.items),
    { filter: isSignedIn, scheduler },
  )
  // Who opens one market right after another needs the alerts of both.
  return (action$, state$) =>
    action$.pipe(
      ofType(actions.loadActivePriceAlertsByAssetPair),
      groupBy(({ payload }) => getMarketKey(payload.params)),
      mergeMap(ofOneMarket$ => load$(ofOneMarket$.pipe(withPauses(scheduler)), state$)),
    )
}

/** The market that was opened last is still on the screen, with alerts that may have gone off. */
const refetchMarket$: Effect = action$ =>
  action$.pipe(
    ofType(actions.refetchActivePriceAlerts),
    withLatestFrom(action$.pipe(ofType(actions.loadActivePriceAlertsByAssetPair))),
    map(([, load]) => load),
  )

/** One that has gone off right after it was made is listed no more. */
const refetchSettled =
  (scheduler?: SchedulerLike): Effect =>
  action$ =>
    action$.pipe(
      ofType(
        actions.addCreatedActivePriceAlert.type,
        actions.updateActivePriceAlert.type,
        actions.removeActivePriceAlerts.type,
      ),
      debounceTime(SETTLED_AFTER_MS, scheduler),
      map(() => actions.refetchActivePriceAlerts()),
    )

/** The lists of alerts that wait and of those that have gone off, and the alerts of each market. */
export const createListEffects = (
  client: ListsClient,
  sent: SentAlerts,
  scheduler?: SchedulerLike,
): readonly Effect[] => {
  // Shared by the whole list and the markets, so both show the same changes.
  const readTriggers = createRead(client, sent)
  return [
    ...createList(
      {
        load: actions.loadActivePriceAlerts,
        loadMore: actions.loadMoreActivePriceAlerts,
        refetch: actions.refetchActivePriceAlerts,
        // Only a page without an offset may take in a new alert, which stands at the top of the
        // list; a later page would bring it in again further down.
        getPage: query => readTriggers(query, () => !query.offset),
        sort: 'created',
        itemsSelector: selectors.activePriceAlertItemsSelector,
        hasMoreSelector: selectors.hasMoreActivePriceAlertsSelector,
        isLoadingSelector: selectors.loadActivePriceAlertsLoadingSelector,
        store: actions.storeActivePriceAlerts,
        setHasMore: actions.setHasMoreActivePriceAlerts,
        setError: actions.errorFetchActiveAlerts,
      },
      scheduler,
    ),
    ...createList(
      {
        load: actions.loadHistoryPriceAlerts,
        loadMore: actions.loadMoreHistoryPriceAlerts,
        refetch: actions.refetchHistoryPriceAlerts,
        // Read without correction, since the record is about alerts that still wait. No sort is
        // given either, so the first query has just its limit.
        getPage: query => client.getMarketAlertTriggerLogs({ query }),
        itemsSelector: selectors.historyPriceAlertItemsSelector,
        hasMoreSelector: selectors.hasMoreHistoryPriceAlertsSelector,
        isLoadingSelector: selectors.loadHistoryPriceAlertsLoadingSelector,
        store: actions.storeHistoryPriceAlerts,
        setHasMore: actions.setHasMoreHistoryPriceAlerts,
        setError: actions.errorFetchHistoryAlerts,
      },
      scheduler,
    ),
    createMarketLoad(readTriggers, scheduler),
    refetchMarket$,
    refetchSettled(scheduler),
  ]
}
