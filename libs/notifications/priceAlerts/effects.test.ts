/*
 * Runs the price alert effects in a store with mocked requests and a clock that the tests move by
 * hand. The helper start signs a user in and hands out the clock, the client and ways to send
 * actions and read the state. A test sets the answers first, sends its actions, lets the clock
 * pass, and then compares the requests that went out with the state they led to. Pauses between
 * loads and the wait for settled alerts need the clock to move by milliseconds.
 */
import { expect, it, vi } from 'vitest'
import { VwebRequestError } from '@veltra/api/runtime/VwebRequestError'
import { setFeatureFlags } from '@veltra/app-shared/appShared/actions'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import type { Action } from '@veltra/framework/createAction'
import { createClock } from '@veltra/testing/runEffect'
import { startStore } from '@veltra/testing/startStore'
import { setAccountPreferences } from '@veltra/user-account/actions'
import * as actions from './actions'
import { createPriceAlertsEffects } from './effects'
import { ALERT_GONE, ALERT_UNCONFIRMED } from './errorTranslationsMap'
import { createPriceAlert, editPriceAlert } from './formActions'
import { alertFormSelector } from './formSelectors'
import { deletingPriceAlertIdsSelector } from './selectors'
import { alertOf, alertsOf } from './testing'

/**
 * The exchange code is XBT, while requests and alerts name the same asset BTC. The tests rely on
 * both: state is keyed by "XBT/USD", queries ask for "BTC/USD".
 */
const BITCOIN = { base: 'XBT', quote: 'USD' }
/**
 * Shares base and quote with the pair, so the instrument alone keeps the two markets apart.
 */
const FUTURE = { ...BITCOIN, instrument: 'PF_XBTUSD' }

/**
 * An error as the exchange gives it when it turns a request down: status 400, a reason in type
 * and, where one argument is at fault, its name in field.
 */
const refusal = (type: string, field?: string) =>
  new VwebRequestError('', {
    response: new Response(null, { status: 400 }),
    vwebErrors: [{ errorClass: 'Triggers', type, field }],
  })

type Arguments = { query?: object; payload?: Record<string, unknown> }

/** The app of somebody who is signed in, with requests that the test answers. */
const start = (...before: Action[]) => {
  const clock = createClock()
  // Unless a test sets an answer, the data has no result, which the list effects take for an empty
  // last page.
  const request = () => vi.fn(async (_arguments: Arguments): Promise<object> => ({ data: {} }))
  const client = {
    getMarketAlertTriggers: request(),
    getMarketAlertTriggerLogs: request(),
    createMarketAlertTrigger: request(),
    updateMarketAlertTrigger: request(),
    setMarketAlertTriggerState: request(),
    updateVolatilityAlertsSubscription: request(),
  }
  const { store, dispatched } = startStore(createPriceAlertsEffects(client as never, clock))
  // Dispatches one after another with no time in between, so actions sent together meet while the
  // first request is still running.
  const send = (...sent: Action[]) => sent.forEach(store.dispatch)
  // Signing in comes first because loads are filtered by it; what a test passes as before then
  // meets a signed-in user.
  send(setAuthenticated(true), setCsrfAuth('token'), ...before)
  // Reads the state anew at each call; a value kept from before an action would not show what the
  // action changed.
  const getAlerts = () => store.getState().priceAlerts
  return { clock, client, store, dispatched, send, getAlerts }
}

/**
 * An offset of 0 says that this is the last page, so hasMore becomes false; 2 says that more
 * follow.
 */
const pageOf = (items: object[], next_offset = 0) => ({ data: { result: { items, next_offset } } })

it('loads the alerts of two markets that are opened at once', async () => {
  const { clock, client, send, getAlerts } = start()
  client.getMarketAlertTriggers.mockResolvedValue(pageOf(alertsOf(1, 'BTC/USD')))
  // Both arrive within one pause. Were the pause shared by the markets, the second load would be
  // held back and only one request would be seen below.
  send(actions.loadActivePriceAlertsByAssetPair(BITCOIN), actions.loadActivePriceAlertsByAssetPair(FUTURE))
  await clock.pass()
  expect(client.getMarketAlertTriggers.mock.calls).toEqual([
    [{ query: { limit: 10, sort: 'created', market_is_future: false, market_pair_name: 'BTC/USD' } }],
    [{ query: { limit: 10, sort: 'created', market_is_future: true, market_pair_name: 'PF_XBTUSD' } }],
  ])
  // The keys are the exchange's codes or the symbol of the future, not the name that was sent in
  // the query.
  expect(Object.keys(getAlerts().activeItemsByAssetPair)).toEqual(['XBT/USD', 'PF_XBTUSD'])
})

it('takes an alert that has gone off from the market on the screen', async () => {
  const { clock, client, send, getAlerts } = start()
  client.getMarketAlertTriggers.mockResolvedValueOnce(pageOf(alertsOf(1, 'BTC/USD')))
  send(actions.loadActivePriceAlertsByAssetPair(BITCOIN))
  await clock.pass()
  expect(getAlerts().activeItemsByAssetPair['XBT/USD']).toHaveLength(1)
  // From here on each read finds nothing, both that of the whole list and that of the market, as
  // the refetch sets off the two.
  client.getMarketAlertTriggers.mockResolvedValue(pageOf([]))
  send(actions.refetchActivePriceAlerts())
  // The market was loaded a moment ago, so its second load waits for the end of the 2000 ms pause.
  await clock.pass(2000)
  expect(getAlerts().activeItemsByAssetPair['XBT/USD']).toEqual([])
})

it('loads page after page, and keeps no page of a list that was loaded anew', async () => {
  const { clock, client, send, getAlerts } = start()
  const ids = () => getAlerts().activeItems?.map(({ id }) => id)
  const { getMarketAlertTriggers } = client
  getMarketAlertTriggers.mockResolvedValueOnce(pageOf(alertsOf(2, 'BTC/USD'), 2))
  // A market shows fewer, and the last of several loads counts.
  send(actions.loadActivePriceAlerts({ limit: 10 }), actions.loadMoreActivePriceAlerts())
  await clock.pass()
  getMarketAlertTriggers.mockResolvedValueOnce(pageOf(alertsOf(2, 'BTC/USD', 1), 4))
  // The second of the two is ignored while the first runs, which is why offset 2 appears once
  // among the queries.
  send(actions.loadMoreActivePriceAlerts(), actions.loadMoreActivePriceAlerts())
  await clock.pass()
  // The first page brought 0 and 1, the next 1 and 2. The alert that is in both is kept once.
  expect(ids()).toEqual([0, 1, 2])

  getMarketAlertTriggers.mockResolvedValue(pageOf(alertsOf(1, 'BTC/USD', 7)))
  // The page with offset 3 is already asked for when the new load arrives and cancels it. The load
  // itself comes after the pause, hence the 2000 ms.
  send(actions.loadMoreActivePriceAlerts(), actions.loadActivePriceAlerts())
  await clock.pass(2000)
  // Had the cancelled page still been stored, alerts of the old list would stand beside 7.
  expect(ids()).toEqual([7])
  expect(getAlerts().hasMoreActive).toBe(false)
  expect(getMarketAlertTriggers.mock.calls.map(([{ query }]) => query)).toEqual([
    { limit: 10, sort: 'created' },
    { limit: 30, offset: 2 },
    { limit: 30, offset: 3 },
    { limit: 30, sort: 'created' },
  ])
})

it.each([
  ['during which the end of the list was reached', false],
  ['that works after the page has failed', true],
])('loads the next page after a load %s', async (_when, hasFailed) => {
  const { clock, client, send, getAlerts } = start()
  const { getMarketAlertTriggers } = client
  send(actions.storeActivePriceAlerts(alertsOf(2, 'BTC/USD')))
  // Here the page fails first, and nobody asks for it again: the load that succeeds has to bring
  // it back by itself.
  if (hasFailed) {
    getMarketAlertTriggers.mockRejectedValueOnce(new TypeError('Failed to fetch'))
    send(actions.loadMoreActivePriceAlerts())
    await clock.pass()
  }
  // Two alerts with a next offset of 2, then a last page with one more: three in the list prove
  // that the second page was asked for.
  getMarketAlertTriggers
    .mockResolvedValueOnce(pageOf(alertsOf(2, 'BTC/USD'), 2))
    .mockResolvedValueOnce(pageOf(alertsOf(1, 'BTC/USD', 2)))
  send(actions.refetchActivePriceAlerts())
  // Sent while the refetch is running, so it can't load at once and has to be kept until the load
  // is over.
  if (!hasFailed) send(actions.loadMoreActivePriceAlerts())
  await clock.pass()
  expect(getAlerts().activeItems).toHaveLength(3)
})

it('loads as much of the history as there is, and a page at least', async () => {
  const { clock, client, send, getAlerts } = start()
  const { condition } = alertOf(1, 'BTC/USD')
  // One alert is held, yet the limit is 30, since a refetch asks for a full page at least.
  send(actions.storeActivePriceAlerts(alertsOf(1, 'BTC/USD')), actions.refetchActivePriceAlerts())
  expect(client.getMarketAlertTriggers).toHaveBeenCalledWith({ query: { limit: 30, sort: 'created' } })
  // With 45 entries the limit grows to 45, so that a refetch doesn't cut the history down to one
  // page.
  send(actions.storeHistoryPriceAlerts(Array(45).fill({ condition, triggered_at: 1 })))
  client.getMarketAlertTriggerLogs.mockRejectedValue(new TypeError('Failed to fetch'))
  send(actions.refetchHistoryPriceAlerts())
  await clock.pass()
  expect(client.getMarketAlertTriggerLogs).toHaveBeenCalledWith({ query: { limit: 45 } })
  // A load that fails sets the error and leaves the entries that were there.
  expect(getAlerts().historyItems).toHaveLength(45)
  expect(getAlerts().errorsHistoryAlerts).toMatchObject({ message: 'Failed to fetch' })
})

/**
 * The price ends in a zero that the request below no longer has: "60000.50" is sent as "60000.5".
 */
const NEW_ALERT = { pairName: 'BTC/USD', predicate: 'ge', price: '60000.50' } as const

it('creates alerts side by side, and tells whoever asked', async () => {
  const { clock, client, store, send, getAlerts } = start()
  client.createMarketAlertTrigger
    .mockResolvedValueOnce({ data: { result: alertOf(1, 'BTC/USD') } })
    .mockResolvedValueOnce({ data: { result: alertOf(2, 'PF_XBTUSD') } })
  const onSuccess = vi.fn()
  // The second alert is sent while the first is under way. Both must get through, as a creation
  // that cancelled or ignored another would lose an alert.
  send(createPriceAlert({ ...NEW_ALERT, onSuccess }))
  send(createPriceAlert({ ...NEW_ALERT, instrument: 'PF_XBTUSD', onSuccess }))
  await clock.pass()
  // The symbol of the future takes the place of the pair's name and turns is_futures on.
  expect(client.createMarketAlertTrigger.mock.calls[1]).toMatchObject([
    {
      payload: {
        condition: {
          predicate: 'ge',
          left: { pair_name: 'PF_XBTUSD', is_futures: true },
          right: { type: 'threshold', value: '60000.5' },
        },
        handlers: [{ type: 'notification' }],
      },
    },
  ])
  expect(onSuccess).toHaveBeenCalledTimes(2)
  // The alert created last stands first.
  expect(getAlerts().activeItems?.map(({ id }) => id)).toEqual([2, 1])
  expect(alertFormSelector(store.getState())).toMatchObject({ isSuccess: true, isLoading: false })
})

it.each([
  ['a refusal, with its reason', refusal('duplicate-alert-trigger'), 'duplicate-alert-trigger'],
  ['an alert that another device has deleted', refusal('Invalid arguments', 'id'), ALERT_GONE],
  [
    'a refusal that only the status explains',
    new VwebRequestError('HTTP 451', { response: new Response(null, { status: 451 }) }),
    'API_ERROR.ACCOUNT.INVALID_PERMISSIONS',
  ],
  ['a lost answer', new TypeError('Failed to fetch'), ALERT_UNCONFIRMED],
])('tells of %s, and looks what alerts there are now', async (_, error, code) => {
  const { clock, client, store, send } = start()
  // Creating and editing fail in the same way, so each case checks that both turn the error into
  // the same code.
  client.createMarketAlertTrigger.mockRejectedValue(error)
  client.updateMarketAlertTrigger.mockRejectedValue(error)
  const onError = vi.fn()
  send(createPriceAlert({ ...NEW_ALERT, onError }))
  await clock.pass()
  expect(onError).toHaveBeenCalledWith(code)
  expect(alertFormSelector(store.getState())).toMatchObject({ error: code, isSuccess: false })
  // No market has been opened, so the one read is that of the whole list.
  expect(client.getMarketAlertTriggers).toHaveBeenCalledOnce()

  send(editPriceAlert(1, 'le', '1', 'BTC/USD'))
  await clock.pass()
  // Taken from the state itself, because the form's selector prefers the error of a creation,
  // which had the same code and would hide a missing one here.
  expect(store.getState().priceAlerts.editAlertError).toBe(code)
})

it('removes what the exchange has archived, and looks for what it has not', async () => {
  const { clock, client, store, send, getAlerts } = start()
  // Two alerts are to be archived, but the answer confirms just 1. Alert 2 has to stay in the
  // lists.
  client.setMarketAlertTriggerState.mockResolvedValue({ data: { result: { affected_ids: [1] } } })
  const items = alertsOf(3, 'BTC/USD')
  send(actions.storeActivePriceAlerts(items), actions.storeActivePriceAlertsByAssetPair('XBT/USD', items))
  // This read never ends, so the lists checked below come from the removal alone and not from a
  // fresh answer.
  client.getMarketAlertTriggers.mockReturnValue(new Promise(() => {}))
  send(actions.deleteActivePriceAlerts({ ids: [1, 2] }))
  // Checked before the clock passes, while the request is still out; once it is answered, neither
  // id counts as being deleted, not even the unconfirmed one.
  expect(deletingPriceAlertIdsSelector(store.getState())).toEqual([1, 2])
  await clock.pass()
  expect(client.setMarketAlertTriggerState).toHaveBeenCalledWith({
    payload: { ids: [1, 2], state: 'archived' },
  })
  // Alert 1 is gone from the whole list and from its market alike.
  const left = [expect.objectContaining({ id: 0 }), expect.objectContaining({ id: 2 })]
  expect(getAlerts()).toMatchObject({ activeItems: left, activeItemsByAssetPair: { 'XBT/USD': left } })
  expect(deletingPriceAlertIdsSelector(store.getState())).toEqual([])
  expect(client.getMarketAlertTriggers).toHaveBeenCalledOnce()
})

it('keeps what was just done to alerts while lists still show how it was, and then looks again', async () => {
  const { clock, client, send, getAlerts } = start()
  const [stays, deleted, changed] = alertsOf(3, 'BTC/USD')
  // The exchange goes on listing the three alerts as they were before the changes, as a read that
  // lags behind would.
  client.getMarketAlertTriggers.mockResolvedValue(pageOf([stays!, deleted!, changed!]))
  const change = alertOf(2, 'BTC/USD', 70_000)
  client.updateMarketAlertTrigger.mockResolvedValue({ data: { result: change } })
  client.createMarketAlertTrigger.mockResolvedValue({ data: { result: alertOf(3, 'ETH/USD') } })
  client.setMarketAlertTriggerState.mockResolvedValue({ data: { result: { affected_ids: [1] } } })
  send(
    createPriceAlert({ ...NEW_ALERT, pairName: 'ETH/USD' }),
    editPriceAlert(2, 'ge', '70000', 'BTC/USD'),
    actions.deleteActivePriceAlerts({ ids: [1] }),
  )
  await clock.pass()
  // Both reads bring the old alerts, which must be corrected by what was sent: 1 left out, 2 with
  // its new price, 3 added.
  send(actions.loadActivePriceAlerts(), actions.loadActivePriceAlertsByAssetPair(BITCOIN))
  await clock.pass()
  expect(getAlerts().activeItems).toEqual([alertOf(3, 'ETH/USD'), stays, change])
  // The new alert is of ETH/USD, so it is added to the whole list but not to this market.
  expect(getAlerts().activeItemsByAssetPair['XBT/USD']).toEqual([stays, change])

  // A different answer shows whose word counts later: after the wait the list is read again and
  // taken as it comes, without the alerts created and changed here.
  client.getMarketAlertTriggers.mockResolvedValue(pageOf([stays!]))
  await clock.pass(5000)
  expect(getAlerts().activeItems).toEqual([stays])
})

it('follows the favourites, and gives up on those that are none any more', async () => {
  const like = (...instruments: string[]) =>
    setAccountPreferences({
      'global.favorite_pairs': { spot: instruments.map(instrument => ({ instrument })) },
    })
  const { clock, client, send } = start(like('BTC/USD'))
  const { updateVolatilityAlertsSubscription: update } = client
  await clock.pass()
  // There are favourites, but the feature is off, so nothing is sent until the flag changes.
  expect(update).not.toHaveBeenCalled()

  // The subscription for BTC/USD fails, which leaves a request that might be tried again.
  update.mockRejectedValue(new TypeError('Failed to fetch'))
  send(setFeatureFlags({ volatilityAlertsEnabled: true }))
  await clock.pass()
  update.mockResolvedValue({ data: {} })
  // Two changes in a row and a repeated sign-in lead to one request, with the favourites of the
  // last change.
  send(like('ETH/USD'), like('ETH/USD', 'SOL/USD'), setAuthenticated(true))
  // Long enough for a further try to show up: the failed list with BTC/USD must not be sent again
  // once the favourites are others.
  await clock.pass(100_000)
  expect(update.mock.calls.map(([{ payload }]) => payload?.['asset-pairs'])).toEqual([
    ['BTC/USD'],
    ['ETH/USD', 'SOL/USD'],
  ])
})
