import { expect, it } from 'vitest'
import type { HistoricOrder } from '../symbols/orderHistory'
import { createMarketOrders } from './listMarketOrders'

const element = (uid: string, kind: 'OrderPlaced' | 'OrderRejected') => {
  const terms = {
    tradeable: 'PF_XBTUSD',
    direction: 'Sell',
    quantity: '0.5',
    filled: '0',
    orderType: 'Limit',
  }
  return {
    uid: `event ${uid}`,
    timestamp: 1,
    event: { [kind]: { order: { uid, ...terms } as HistoricOrder } },
  }
}

it('takes nothing for an order that the venue has turned down', async () => {
  const elements = [element('refused', 'OrderRejected'), element('open', 'OrderPlaced')]
  const list = createMarketOrders({
    getOrders: async () => ({ elements }),
    getTradesHistory: async () => ({ elements: [] }),
  })
  expect((await list('PF_XBTUSD')).map(({ outcome }) => outcome.orderId)).toEqual(['open'])
})
