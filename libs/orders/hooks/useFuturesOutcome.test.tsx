import { renderHook } from '@testing-library/react'
import { expect, it } from 'vitest'
import { setFuturesOrdersHistory } from '@veltra/futures/history/actions'
import { setFuturesSignedIn, setTrades } from '@veltra/futures/slice/actions'
import type { FuturesHistoryOrder, FuturesOrderEventType } from '@veltra/futures/symbols/orderHistory'
import type { FuturesTrade } from '@veltra/futures/symbols/records'
import { setUpApp } from '@veltra/testing/renderScreen'
import { useFuturesOutcome } from './useFuturesOutcome'

const tell = (event: FuturesOrderEventType, quantity: string, filled = '0') =>
  ({ id: event, uid: 'O', event, quantity, filled, tradeable: 'PF_XBTUSD' }) as FuturesHistoryOrder
const trade = (id: string, volume: string, cost: string) =>
  [id, { order_transaction_id: 'O', volume, cost } as FuturesTrade] as const

/** The app has its texts. */
const PLACED_STATUS = 'Trades.Orders.status.placed'
const PLACED = tell('OrderPlaced', '0.5')
const [PART, REST] = [trade('A', '0.2', '20'), trade('B', '0.3', '33')]
const OF_PART = { filled: '0.2', cost: '20', averagePrice: '100' }

it.each([
  ['waits', [PLACED], [], [{ status: PLACED_STATUS }]],
  ['has traded in part', [PLACED], [PART], [{ status: 'Partially filled', ...OF_PART }]],
  ['has hardly traded', [PLACED], [trade('A', '0.00001', '0.001')], [{ status: 'Partially filled' }]],
  ['has traded', [PLACED], [PART, REST], [{ status: 'Filled', filled: '0.5', averagePrice: '106' }]],
  [
    'was canceled after a part was traded',
    [tell('OrderCancelled', '0.3', '0.2'), PLACED],
    [PART],
    [{ status: 'Partially filled', ...OF_PART }, { status: PLACED_STATUS }],
  ],
  [
    'was made smaller',
    [tell('OrderEditRejected', '9'), tell('OrderUpdated', '0.2'), PLACED],
    [PART],
    [{ status: 'Trades.Orders.status.editRejected' }, { status: 'Filled' }, { status: PLACED_STATUS }],
  ],
])('tells of a futures order that it %s, once', (_rule, events, trades, told) => {
  const { wrapper } = setUpApp(
    setFuturesSignedIn(true),
    setFuturesOrdersHistory(events),
    setTrades(Object.fromEntries(trades), { replace: true }),
  )
  const { result } = renderHook(() => events.map(useFuturesOutcome), { wrapper })
  expect(result.current).toMatchObject(told)
})
