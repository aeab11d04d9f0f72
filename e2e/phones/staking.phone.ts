import { expect } from '@jest/globals'
import { signIn } from './account'
import { onPhone } from './phone'

onPhone('a stake is reviewed, sent once and told as done', async ({ phone, exchange }) => {
  const { activate, press, see, type } = phone
  await signIn(phone)
  await press('Go to Balances')
  await press('Total rewards')
  await press('Stake')
  await type('Amount in ADA', '100')
  await press('Review')
  await activate('Swipe to confirm')
  await see('You are staking')
  const stakes = exchange.requests.filter(
    ({ method, path }) => method === 'POST' && path.endsWith('allocate'),
  )
  expect(stakes.map(({ path, body }) => [path, body])).toEqual([
    ['/earn/strategies/ESADA-INSTANT/allocate', { amount: '100' }],
  ])
})
