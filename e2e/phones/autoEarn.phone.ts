import { expect } from '@jest/globals'
import { signIn } from './account'
import { onPhone } from './phone'

onPhone('assets earn by themselves once the user has agreed', async ({ phone, exchange }) => {
  const { press, see } = phone
  await signIn(phone)
  await press('Go to Balances')
  await press(/Earn up to/)
  await press('Get started')
  await press(/^Opt-in rewards/)
  await press('Agree and turn on')
  await see('Auto earn is on')
  await press('Done')
  const changes = exchange.requests.filter(
    ({ method, path }) => method === 'POST' && path === '/earn/auto/set',
  )
  expect(changes.map(({ body }) => body)).toEqual([{ yield_source: ['staking'] }])
})
