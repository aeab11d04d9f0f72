/*
 * Feeds actions to the store with stateAfter and reads the outcome back, mostly through the
 * selectors, so reducer, selectors and formatting are checked together. The order of the actions
 * matters, since new alerts go to the front and a reset acts on what was set before it. Alerts
 * arrive with common names such as BTC/USD, while markets are asked for with exchange codes such
 * as XBT.
 */
import { expect, it } from 'vitest'
import type { MarketAlertTrigger } from '@veltra/api/operations/alertRecords'
import type { Action } from '@veltra/framework/createAction'
import { NumberValue } from '@veltra/framework/NumberValue'
import { stateAfter } from '@veltra/testing/startStore'
import * as actions from './actions'
import { resetPriceAlertForm, setAlertForm, setCreateAlertSuccess } from './formActions'
import { alertFormSelector } from './formSelectors'
import { normalizeAlertPrice } from './priceAlertItem'
import {
  formattedHistoryPriceAlertItemsSelector,
  marketDetailsPriceAlertsSelector,
  priceAlertsActiveByPairSelector,
} from './selectors'
import { alertOf, alertsOf } from './testing'

const BITCOIN = { base: 'XBT', quote: 'USD' }
const FUTURE = { ...BITCOIN, instrument: 'PF_XBTUSD' }

it('tells the alerts of a pair from those of its futures', () => {
  // Alert 3 is about no known market. As toMatchObject wants arrays of equal length, the
  // expectations below also prove that it is left out.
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
  // Both markets share base and quote, so just the instrument can set them apart here.
  expect(marketDetailsPriceAlertsSelector(state, FUTURE).otherAlerts).toMatchObject([{ id: 1 }])
  expect(priceAlertsActiveByPairSelector(state, FUTURE).map(({ id }) => id)).toEqual([2])
})

it.each([
  { own: 12, others: 5, shown: [10, 0] },
  { own: 3, others: 12, shown: [3, 7] },
  { own: 0, others: 12, shown: [0, 10] },
])('shows ten alerts, $own of the market first', ({ own, others, shown }) => {
  const ofMarket = alertsOf(own, 'BTC/USD')
  // The reducer drops repeated ids from the overall list, so the two groups must not share any.
  const state = stateAfter(
    actions.storeActivePriceAlerts([...ofMarket, ...alertsOf(others, 'ETH/USD', 100)]),
    actions.storeActivePriceAlertsByAssetPair('XBT/USD', ofMarket),
  )
  const { currentAssetScreenAlerts, otherAlerts } = marketDetailsPriceAlertsSelector(state, BITCOIN)
  // Own alerts come first and others fill what is left of ten: 12 own leave no room, 3 own leave
  // 7, and none leaves all 10.
  expect([currentAssetScreenAlerts.length, otherAlerts.length]).toEqual(shown)
})

// The last case matters because String(0.00000095) gives "9.5e-7", which has to be written out.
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
  // Alert 1 is missing from the list of its pair because storeActivePriceAlerts fills the overall
  // list alone.
  expect([idsOf(byMarket['XBT/USD']), idsOf(byMarket.PF_XBTUSD)]).toEqual([[2], [3]])

  const changed = alertOf(2, 'BTC/USD', 60_000)
  const after = stateWith(actions.updateActivePriceAlert(changed))
  // The changed alert keeps its place: second of 3, 2, 1 overall, and first in the list of its
  // pair.
  expect([after.activeItems?.[1], after.activeItemsByAssetPair['XBT/USD']?.[0]]).toEqual([changed, changed])
})

it('tells what has gone off, and when', () => {
  const { condition } = alertOf(1, 'BTC/USD', '0.5')
  const state = stateAfter(actions.storeHistoryPriceAlerts([{ condition, triggered_at: 1_700_000_000 }]))
  // The id is put together from the pair in exchange codes, the price, the time and the predicate,
  // while asset has the common names.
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
