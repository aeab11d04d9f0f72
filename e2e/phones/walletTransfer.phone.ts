import { expect } from '@jest/globals'
import { signIn } from './account'
import { onPhone } from './phone'

onPhone('dollars go to the futures wallet', async ({ phone, exchange }) => {
  const { activate, press, see, type } = phone
  await signIn(phone)
  await press('Go to Balances')
  await press('Transfer')
  await see('Choose an asset')
  await press('US Dollar')
  await type('Amount in USD', '25')
  await press('Transfer')
  await see('You’re transferring')
  await activate('Swipe to confirm')
  await see('Transfer started')
  const sent = exchange.requests.filter(
    ({ method, path }) => method === 'POST' && path === '/wallets/transfer',
  )
  expect(sent.map(({ body }) => body)).toEqual([{ asset: 'USD', amount: '25', from: 'spot', to: 'futures' }])
})
