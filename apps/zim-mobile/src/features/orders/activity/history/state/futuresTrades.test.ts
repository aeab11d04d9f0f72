import { expect, it } from 'vitest'
import { createFuturesSymbol } from '@veltra/futures/symbols/createFuturesSymbol'
import { addNewTrades, readTrades, type TradesPage } from './futuresTrades'

const order = { uid: 'O', direction: 'Sell', orderType: 'Limit' } as const

/** All fills here are of one moment. */
const page = (ids: string, tradeable = 'PF_XBTUSD'): TradesPage => ({
  elements: Array.from(ids, uid => {
    const execution = { uid, timestamp: 5000, price: '3', quantity: '0.1', order: { ...order, tradeable } }
    return { event: { execution: { execution } } }
  }),
  continuationToken: `after ${ids}`,
})
const listOf = (...pages: TradesPage[]) => ({ pages, pageParams: pages.map(() => undefined) })
const BTC = createFuturesSymbol({ symbol: 'PF_XBTUSD' })!

it.each([
  ['nothing new', '', 'DC|BA'],
  ['new fills up to the last known', 'FED', 'FEDC|BA'],
  ['more than one answer holds', 'ZY', 'ZY'],
])('puts %s before the fills that are there, each once', (_what, news, expected) => {
  const list = addNewTrades(listOf(page('DC'), page('BA')), page(news))
  const ids = list?.pages.map(({ elements }) =>
    elements.map(({ event }) => event?.execution?.execution.uid).join(''),
  )
  expect(ids?.join('|')).toBe(expected)
  expect(list?.pages.at(-1)?.continuationToken).toBe(`after ${expected.split('|').at(-1)}`)
})

it('reads fills of listed markets alone, with exact costs', () => {
  const trades = readTrades(listOf(page('A'), page('B', 'PF_GONEUSD')), { PF_XBTUSD: BTC })
  expect(trades).toMatchObject([
    { transaction_id: 'A', base: 'XBT', quote: 'USD', type: 'sell', cost: '0.3', time: '5' },
  ])
})
