import { expect } from '@jest/globals'
import { AccessibilityInfo } from 'react-native'
import { signIn } from '../account'
import { onPhone } from '../phone'

onPhone('an order is reviewed, sent once, changed and canceled', async ({ phone, exchange }) => {
  const { activate, press, see, type } = phone
  await signIn(phone)
  await press('Market List Item BTC USD')
  await press('Buy')
  await type('Price in USD', '50000')
  await type('BTC amount', '0.01')
  await press('Buy BTC')
  await see('Limit buy')
  await activate('Swipe to confirm')
  await see('Order placed')
  expect(AccessibilityInfo.announceForAccessibility).toHaveBeenCalledWith('Order placed')
  const orders = exchange.requests.filter(({ method, path }) => method === 'POST' && path === '/orders')
  expect(orders.map(({ body }) => body)).toEqual([
    expect.objectContaining({ pair: 'XBTUSD', direction: 'buy', volume: '0.01', price: '50000' }),
  ])
  await press('Done')

  await press('$50,000.0')
  await press('Edit order')
  await type('Price in USD', '48000')
  await press('Change order')
  await activate('Swipe to confirm')
  await press('Done')
  await see(/48,000/)
  await press('Cancel order')
  await press('Canceled')
  await see('Order ID')
})
