import { expect, it } from 'vitest'
import { areSameTerms } from '@veltra/order-form/sentOrders/OrderTerms'
import type { HistoricOrder } from '../symbols/orderHistory'
import { createMarketOrders, getTerms } from './listMarketOrders'

const element = (uid: string, kind: 'OrderPlaced' | 'OrderRejected', orderType = 'Limit') => {
  const terms = { tradeable: 'PF_XBTUSD', direction: 'Sell', quantity: '0.5', filled: '0', orderType }
  return {
    uid: `event ${uid}`,
    timestamp: 1,
    event: { [kind]: { order: { uid, ...terms } as HistoricOrder } },
  }
}

const list = (...elements: ReturnType<typeof element>[]) =>
  createMarketOrders({
    getOrders: async () => ({ elements }),
    getTradesHistory: async () => ({ elements: [] }),
  })('PF_XBTUSD')

it('takes nothing for an order that the venue has turned down', async () => {
  const listed = await list(element('refused', 'OrderRejected'), element('open', 'OrderPlaced'))
  expect(listed.map(({ outcome }) => outcome.orderId)).toEqual(['open'])
})

it('knows a trailing stop again, whose distance the venue’s history doesn’t tell', async () => {
  const [listed] = await list(element('stop', 'OrderPlaced', 'Stop'))
  const sent = getTerms({
    symbol: 'PF_XBTUSD',
    side: 'sell',
    orderType: 'trailing_stop',
    size: 0.5,
    reduceOnly: false,
    trailingStopMaxDeviation: 5,
    trailingStopDeviationUnit: 'percent',
  })
  expect(areSameTerms(sent, listed!.terms)).toBe(true)
})
