import { renderHook } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import type { MoneyEnd } from '@veltra/api/createMoneyEpic'
import type { AssetPair } from '@veltra/api/operations/marketRecords'
import { VwebRequestError } from '@veltra/api/runtime/VwebRequestError'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import { setPairs } from '@veltra/market-data/assets/actions'
import { setSkipOrderConfirmation, type PlacedOrder } from '@veltra/order-form/draft/actions'
import type { TradeDetails } from '@veltra/order-form/draft/TradeDetails'
import * as dialogs from '@veltra/platform/dialogs'
import { setUpApp } from '@veltra/testing/renderScreen'
import { showEditEnd } from '../edit/notices'
import { MARKETS } from '../testing'
import { useIsEditOrderAvailable } from './useIsEditOrderAvailable'

const showDialog = vi.spyOn(dialogs, 'showDialog').mockResolvedValue(undefined)
const showToast = vi.spyOn(ToastService, 'show').mockReturnValue()
beforeEach(() => void vi.clearAllMocks())

const PAIR = { name: 'XBTUSD', base_asset: 'XBT', quote_asset: 'USD', min_lot: '0.1', min_cost: '5' }
const ORDER = { base: 'XBT', quote: 'USD', tradeType: 'sell' } as TradeDetails

const tell = (end: MoneyEnd<PlacedOrder>, isConfirmationSkipped: boolean) => {
  const { store } = setUpApp(
    ...MARKETS,
    setPairs([PAIR as AssetPair], 'currency'),
    setSkipOrderConfirmation(isConfirmationSkipped),
  )
  showEditEnd(end, ORDER, store.getState())
}

const refusedBy = (errorClass: string, type: string, field?: string): MoneyEnd<PlacedOrder> => ({
  name: 'refused',
  error: new VwebRequestError('', {
    response: new Response('', { status: 400 }),
    vwebErrors: [{ errorClass, type, field }],
  }),
})

const refusedBarely = (status: number): MoneyEnd<PlacedOrder> => ({
  name: 'refused',
  error: new VwebRequestError(`HTTP ${status}`, { response: new Response('', { status }) }),
})

it.each([
  ['Amount too small', /0\.1 BTC/, refusedBy('General', 'Invalid arguments', 'volume')],
  ['Total too small', /5 USD/, refusedBy('Order', 'Cost minimum not met')],
  ['Order not changed', /post only.*stays as it was/, refusedBy('Order', 'Post only order')],
  ['Order no longer open', /filled or canceled/, refusedBy('Order', 'Unknown order')],
  ['Order not changed', /stays as it was/, refusedBy('Something', 'New')],
  ['Order not changed', /^That was a lot at once/, refusedBy('Order', 'Rate limit exceeded')],
  ['Order not changed', /^Wait a few minutes/, refusedBarely(429)],
  ['Order not changed', /stays as it was/, refusedBarely(403)],
])('says why an order wasn’t changed: %s', (title, message, end) => {
  tell(end, false)
  expect(showDialog.mock.lastCall?.[0]).toMatchObject({ title, message: expect.stringMatching(message) })
  tell(end, true)
  expect(showToast.mock.lastCall?.[0]).toMatchObject({ title, text: expect.stringMatching(message) })
})

const traded = (amount: string, cost: string) => ({ amount, cost, fee: '0', feeCurrency: 'USD' })

it.each([
  ['waits', traded('0', '0'), 'Order changed', 'Sell 0.5 BTCUSD @ limit 100.'],
  ['none', traded('0.5', '45'), 'Order changed', 'Sell 0.5 BTC, $45.00 USD.'],
  ['waits', traded('0.2', '18'), 'Order changed', /^Sell 0\.2 BTC, \$18\.00 USD\. 0\.2 of 0\.5 BTC .* waits/],
  ['canceled', traded('0', '0'), 'Order canceled', /Nobody was there/],
] as const)('tells what was traded of a changed order, and what has become of the rest: %s', (...it) => {
  const [rest, part, title, text] = it
  const outcome = { orderId: 'B', size: '0.5', traded: part, rest }
  const description = 'sell 0.5 XBTUSD @ limit 100'
  tell({ name: 'accepted', result: { outcome, description } }, true)
  expect(showToast.mock.lastCall?.[0].title).toBe(title)
  expect(showToast.mock.lastCall?.[0].text).toMatch(text)
})

it.each([
  [{ hasConditionalClose: false, hasPartialFill: false }, undefined],
  [{ hasConditionalClose: true, hasPartialFill: true }, /conditional close/],
  [{ hasConditionalClose: false, hasPartialFill: true }, /has been filled/],
])('says why an order can’t be edited now: %o', (facts, reason) => {
  const { wrapper } = setUpApp()
  const { result } = renderHook(() => useIsEditOrderAvailable({ orderType: 'limit', ...facts }), { wrapper })
  expect(result.current.onHandleEditOrder()).toBe(!!reason)
  if (reason) expect(showDialog.mock.lastCall?.[0].message).toMatch(reason)
  else expect(showDialog).not.toHaveBeenCalled()
})
