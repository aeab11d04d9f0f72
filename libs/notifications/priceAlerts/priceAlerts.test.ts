import { expect, it, vi } from 'vitest'
import type { MarketAlertTrigger } from '@veltra/api/operations/alertRecords'
import type { Action } from '@veltra/framework/createAction'
import { NumberValue } from '@veltra/framework/NumberValue'
import { createClock, runEffect } from '@veltra/testing/runEffect'
import { stateAfter } from '@veltra/testing/startStore'
import * as actions from './actions'
import { createPriceAlertsEffects } from './effects'
import { resetPriceAlertForm, setAlertForm, setCreateAlertSuccess } from './formActions'
import { alertFormSelector } from './formSelectors'
import { normalizeAlertPrice } from './priceAlertItem'
import {
  formattedHistoryPriceAlertItemsSelector,
  marketDetailsPriceAlertsSelector,
  priceAlertsActiveByPairSelector,
} from './selectors'

const alertOf = (id: number, market: string, value: number | string = 50_000): MarketAlertTrigger => ({
  id,
  condition: {
    type: 'comparison',
    predicate: 'ge',
    left: { type: 'trading_pair_price', pair_name: market, is_futures: !market.includes('/') },
    right: { type: 'threshold', value },
  },
  handlers: [{ type: 'notification' }],
})

const alertsOf = (count: number, market: string, from = 0) =>
  Array.from({ length: count }, (_, index) => alertOf(from + index, market))

const BITCOIN = { base: 'XBT', quote: 'USD' }
const FUTURE = { ...BITCOIN, instrument: 'PF_XBTUSD' }

it('tells the alerts of a pair from those of its futures', () => {
  const state = stateAfter(
    actions.storeActivePriceAlerts([
      alertOf(1, 'BTC/USD', '0.5'),
      alertOf(2, 'PF_XBTUSD'),
      alertOf(3, 'no market'),
    ]),
    actions.storeActivePriceAlertsByAssetPair('XBT/USD', [alertOf(1, 'BTC/USD', '0.5')]),
    actions.storeActivePriceAlertsByAssetPair('PF_XBTUSD', [alertOf(2, 'PF_XBTUSD')]),
  )
  const ofPair = marketDetailsPriceAlertsSelector(state, BITCOIN)
  expect(ofPair.currentAssetScreenAlerts).toMatchObject([
    { id: 1, ...BITCOIN, asset: 'BTC/USD', alertTriggerPrice: 0.5 },
  ])
  expect(ofPair.otherAlerts).toMatchObject([{ id: 2, instrument: 'PF_XBTUSD', marketDescription: 'Perp' }])
  expect(marketDetailsPriceAlertsSelector(state, FUTURE).otherAlerts).toMatchObject([{ id: 1 }])
  expect(priceAlertsActiveByPairSelector(state, FUTURE).map(({ id }) => id)).toEqual([2])
})

it.each([
  { own: 12, others: 5, shown: [10, 0] },
  { own: 3, others: 12, shown: [3, 7] },
  { own: 0, others: 12, shown: [0, 10] },
])('shows ten alerts, $own of the market first', ({ own, others, shown }) => {
  const ofMarket = alertsOf(own, 'BTC/USD')
  const state = stateAfter(
    actions.storeActivePriceAlerts([...ofMarket, ...alertsOf(others, 'ETH/USD', 100)]),
    actions.storeActivePriceAlertsByAssetPair('XBT/USD', ofMarket),
  )
  const { currentAssetScreenAlerts, otherAlerts } = marketDetailsPriceAlertsSelector(state, BITCOIN)
  expect([currentAssetScreenAlerts.length, otherAlerts.length]).toEqual(shown)
})

it.each([
  ['30000', '30000'],
  ['30000.00', '30000'],
  ['1,5', '1.5'],
  [0.000_000_95, '0.00000095'],
])('sends the price %s as %s', (price, sent) => {
  expect(normalizeAlertPrice(price)).toBe(sent)
})

it('puts a new alert first in the lists that show it, and changes it in all of them', () => {
  const stateWith = (...more: Action[]) =>
    stateAfter(
      actions.storeActivePriceAlerts([alertOf(1, 'BTC/USD')]),
      actions.addCreatedActivePriceAlert(alertOf(2, 'BTC/USD')),
      actions.addCreatedActivePriceAlert(alertOf(3, 'PF_XBTUSD')),
      ...more,
    ).priceAlerts
  const idsOf = (items: readonly MarketAlertTrigger[] | null | undefined) => items?.map(({ id }) => id)
  const { activeItems, activeItemsByAssetPair: byMarket } = stateWith()
  expect(idsOf(activeItems)).toEqual([3, 2, 1])
  expect([idsOf(byMarket['XBT/USD']), idsOf(byMarket.PF_XBTUSD)]).toEqual([[2], [3]])

  const changed = alertOf(2, 'BTC/USD', 60_000)
  const after = stateWith(actions.updateActivePriceAlert(changed))
  expect([after.activeItems?.[1], after.activeItemsByAssetPair['XBT/USD']?.[0]]).toEqual([changed, changed])
})

it('tells what has gone off, and when', () => {
  const { condition } = alertOf(1, 'BTC/USD', '0.5')
  const state = stateAfter(actions.storeHistoryPriceAlerts([{ condition, triggered_at: 1_700_000_000 }]))
  expect(formattedHistoryPriceAlertItemsSelector(state)).toMatchObject([
    { id: 'XBT/USD-0.5-1700000000-ge', asset: 'BTC/USD', triggeredAt: 1_700_000_000 },
  ])
})

it('keeps market, price and condition for the next alert, but neither the future nor the success', () => {
  const price = new NumberValue('1.5')
  const form = alertFormSelector(
    stateAfter(
      setAlertForm({ asset: 'ETH/EUR', predicate: 'lt', price, instrument: 'PF_ETHEUR' }),
      setCreateAlertSuccess(true),
      resetPriceAlertForm(),
    ),
  )
  expect(form).toMatchObject({ selectedAsset: 'ETH/EUR', predicate: 'lt', price, isSuccess: false })
  expect(form.instrument).toBeUndefined()
})

const start = (answer: () => Promise<{ data: object }>) => {
  const clock = createClock()
  const getMarketAlertTriggers = vi.fn(answer)
  const setMarketAlertTriggerState = vi.fn(answer)
  const client = { getMarketAlertTriggers, setMarketAlertTriggerState } as never
  const [, loadOfMarket$, delete$] = createPriceAlertsEffects(client, clock)
  return { clock, getMarketAlertTriggers, setMarketAlertTriggerState, loadOfMarket$, delete$ }
}

it('loads the alerts of two markets that are opened at once, and of each only once', async () => {
  const items = alertsOf(1, 'BTC/USD')
  const { clock, getMarketAlertTriggers, loadOfMarket$ } = start(async () => ({
    data: { result: { items } },
  }))
  const { send, answers } = runEffect(loadOfMarket$!)
  for (const market of [BITCOIN, FUTURE, BITCOIN]) send(actions.loadActivePriceAlertsByAssetPair(market))
  await clock.pass()
  expect(getMarketAlertTriggers.mock.calls).toEqual([
    [{ query: { limit: 10, sort: 'created', market_is_future: false, market_pair_name: 'BTC/USD' } }],
    [{ query: { limit: 10, sort: 'created', market_is_future: true, market_pair_name: 'PF_XBTUSD' } }],
  ])
  expect(answers).toContainEqual(actions.storeActivePriceAlertsByAssetPair('XBT/USD', items))
  expect(answers).toContainEqual(actions.storeActivePriceAlertsByAssetPair('PF_XBTUSD', items))
})

it('removes from every list what the exchange has archived', async () => {
  const { clock, setMarketAlertTriggerState, delete$ } = start(async () => ({
    data: { result: { affected_ids: [1] } },
  }))
  const { send, answers } = runEffect(delete$!)
  send(actions.deleteActivePriceAlerts({ ids: [1, 2] }))
  await clock.pass()
  expect(setMarketAlertTriggerState).toHaveBeenCalledWith({ payload: { ids: [1, 2], state: 'archived' } })
  expect(answers).toContainEqual(actions.removeActivePriceAlerts([1]))

  const items = alertsOf(3, 'BTC/USD')
  const { priceAlerts } = stateAfter(
    actions.storeActivePriceAlerts(items),
    actions.storeActivePriceAlertsByAssetPair('XBT/USD', items),
    actions.removeActivePriceAlerts([1]),
  )
  const left = [expect.objectContaining({ id: 0 }), expect.objectContaining({ id: 2 })]
  expect(priceAlerts).toMatchObject({ activeItems: left, activeItemsByAssetPair: { 'XBT/USD': left } })
})
