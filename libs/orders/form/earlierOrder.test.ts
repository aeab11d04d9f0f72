import { expect, it } from 'vitest'
import type { NewOrder } from '@veltra/api/operations/orderRecords'
import { findLostOrder } from './earlierOrder'

const NOW = Date.now()
const REQUEST = { pair: 'XBTUSD', direction: 'buy', order_type: 'market', volume: '0.5' } as NewOrder

/** One that has traded, so many minutes before another was sent. */
const bought = (transaction_id: string, minutes: number) => ({
  transaction_id,
  status: 'closed',
  volume: '0.5',
  volume_executed: '0.5',
  open_time: String(NOW / 1000 - minutes * 60),
  details: { pair: 'XBT/USD', type: 'buy', order_type: 'market', price: '0', price2: '0' },
})

it.each([
  ['the one that was sent', [bought('SENT', 0)], 'SENT'],
  ['none of those before it, of which only the latest are known', [], undefined],
])('finds of many equal orders %s', async (_name, sent, id) => {
  const closed = [...sent, bought('KNOWN', 5), bought('OLDER', 10)]
  const client = {
    getOpen: async () => ({ data: { result: [] } }),
    getHistory: async () => ({ data: { result: { closed } } }),
  }
  const lost = await findLostOrder(REQUEST, { known: ['KNOWN'], startedAt: NOW }, client as never)
  expect(lost?.outcome.orderId).toBe(id)
})
