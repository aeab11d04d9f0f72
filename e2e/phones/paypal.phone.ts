import { expect } from '@jest/globals'
import { signIn } from './account'
import { onPhone } from './phone'

onPhone('a PayPal account is linked, and pays a deposit once', async ({ phone, exchange }) => {
  const { press, see, type } = phone
  await signIn(phone)
  await press('Go to Balances')
  await press('US Dollar')
  await press('Deposit')
  await type(/amount/i, '100')
  await press('Next')
  await press('PayPal')
  await press('Continue to PayPal')
  await see('Stand-in for PayPal')
  await press('Succeed')
  await see('You can deposit up to')
  await press('Deposit')
  await see('Confirm your deposit')
  await press(/can’t withdraw it for 3 days/)
  await press('Confirm')
  await see('Deposit initiated')
  const sent = exchange.requests.filter(({ path }) => path.endsWith('/create/deposit'))
  expect(sent.map(({ body }) => body)).toEqual([
    expect.objectContaining({ amount: '100', asset: 'USD', method: 'PayPal' }),
  ])
})
