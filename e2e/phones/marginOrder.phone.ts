import { expect } from '@jest/globals'
import { signIn } from './account'
import { onPhone } from './phone'

onPhone('an order on margin makes a position, which is closed', async ({ phone, exchange }) => {
  const { activate, press, type } = phone
  await signIn(phone)
  await press('Market List Item BTC USD')
  await press('Buy')
  await press('Spot')
  await press('Margin')
  await press('Got it')
  await press('Limit')
  await press('Market')
  await type('BTC amount', '0.01')
  await press('Buy BTC with 5x')
  await activate('Swipe to confirm')
  await press('Done')
  await press('Back')

  await press('Go to Trades')
  await press('Positions (6)')
  await press('Long BTC')
  await press('Close position')
  await press('Sell BTC with 5x')
  await activate('Swipe to confirm')
  await press('Done')
  const orders = exchange.requests.filter(({ method, path }) => method === 'POST' && path === '/orders')
  expect(orders.map(({ body }) => body)).toEqual([
    expect.objectContaining({ pair: 'XBTUSD', direction: 'buy', volume: '0.01', leverage: '5:1' }),
    expect.objectContaining({ pair: 'XBTUSD', direction: 'sell', volume: '0.01', reduce_only: true }),
  ])
})
