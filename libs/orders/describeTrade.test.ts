import { expect, it } from 'vitest'
import type { InternalApiOrder } from '@veltra/api/operations/orderRecords'
import { setUpApp } from '@veltra/testing/renderScreen'
import { describePlacedOrder } from './describeTrade'
import { toSpotOutcome } from './form/outcome'
import { MARKETS } from './testing'

const placed = (order: Partial<InternalApiOrder>) => ({
  description: 'buy 0.5 XBTUSD @ limit 100',
  outcome: toSpotOutcome({
    transaction_id: 'A',
    volume: '0.5',
    volume_executed: '0',
    details: { pair: 'XBT/USD' },
    ...order,
  } as InternalApiOrder),
})
const FOR_MONEY = { order_flags: ['viqc'], volume: '1000', price: '100000', status: 'closed' }

it.each<[string, Partial<InternalApiOrder>]>([
  ['Buy 0.5 BTCUSD @ limit 100. It waits until its price is reached.', { status: 'open' }],
  ['Buy 0.5 BTC, $50.00 USD. It has been filled.', { status: 'closed', volume_executed: '0.5', cost: '50' }],
  [
    'Buy 0.2 BTC, $20.00 USD. 0.2 of 0.5 BTC have been traded. The rest was canceled.',
    { status: 'closed', volume_executed: '0.2', cost: '20' },
  ],
  [
    'Buy 0.00999999 BTC, $999.99 USD. It has been filled.',
    { ...FOR_MONEY, volume_executed: '0.00999999', cost: '999.999' },
  ],
  [
    'Buy 0.00506 BTC, $506.00 USD. $506.00 of $1,000.00 USD have been traded. The rest was canceled.',
    { ...FOR_MONEY, volume_executed: '0.00506', cost: '506' },
  ],
])('tells what the exchange has made of an order: %s', (text, order) => {
  const { store } = setUpApp(...MARKETS)
  const market = { base: 'XBT', quote: 'USD', tradeType: 'buy' } as const
  expect(describePlacedOrder(placed(order), market, store.getState())).toBe(text)
})
