import { expect } from '@jest/globals'
import { signIn } from './account'
import { onPhone } from './phone'

onPhone('Canadian dollars are asked for by Interac, once', async ({ phone, exchange }) => {
  const { activate, press, see, type } = phone
  await signIn(phone, 'remy', 'golden-canyon-51!')
  await press('Go to Balances')
  await press('Deposit')
  await press('Canadian Dollar')
  await type('Canadian Dollar amount', '100')
  await press('Next')
  await press(/^Interac e-Transfer/)
  await see('Usually within 30 minutes')
  await press('Review')
  await see('Account holder')
  await activate('Swipe to confirm')
  await see(/^Interac has sent an email/)
  const sent = exchange.requests.filter(({ path }) => path === '/deposits/interac/request')
  expect(sent.map(({ body }) => body)).toEqual([
    { asset: 'CAD', amount: '100', method: 'Interac E-Transfer' },
  ])
})
