import { expect } from '@jest/globals'
import { signIn } from './account'
import { onPhone } from './phone'

onPhone('a bank in the USA is linked, and pays a deposit once', async ({ phone, exchange }) => {
  const { press, see, type } = phone
  await signIn(phone, 'grace', 'maple-harvest-26!')
  await press('Go to Balances')
  await press('US Dollar')
  await press('Deposit')
  await type(/amount/i, '40')
  await press('Next')
  await press('Straight from your bank')
  await press('Continue')
  await see('Stand-in for Plaid')
  await press('Succeed')
  await see('Checking')
  await press('Deposit')
  await press(/can’t withdraw it for 7 days/)
  await press('Confirm')
  await see('Deposit initiated')
  const sent = exchange.requests.filter(({ path }) => path === '/deposits/plaid/request')
  expect(sent.map(({ body }) => body)).toEqual([expect.objectContaining({ amount: '40', asset: 'USD' })])
  await press('Done')
  await see('In spot')
})
