import { expect } from '@jest/globals'
import { signIn } from './account'
import { onPhone } from './phone'

onPhone('a bank account is added field by field and removed', async ({ phone, exchange }) => {
  const { press, see, type } = phone
  await signIn(phone)
  await press('Go to Balances')
  await press('US Dollar')
  await press('Withdraw')
  await press('Choose a bank account')
  await press('Manage bank accounts')
  await press('Add bank account')
  await press('Veltra Bank (SWIFT)')
  await type('Description', 'Abroad')
  await press('Next')
  await see('Maya Lindner')
  await press('Next')
  await type('Account number', 'DE89 3704 0044 0532 0130 00')
  await press('Next')
  await type('SWIFT code', 'COBADEFF')
  await press('Next')
  await type('Name of your bank', 'Commerce')
  await press('Next')
  await press('Skip')
  await press('Confirm')
  await press(/•••• 3000/)
  await press('Manage bank accounts')
  await press('Remove Abroad')
  await press('Remove')
  await see('Choose a bank account')
  const changes = exchange.requests.filter(
    ({ method, path }) => method !== 'GET' && path.startsWith('/withdrawals/addresses'),
  )
  expect(changes.map(({ method, body }) => [method, body])).toEqual([
    ['POST', expect.objectContaining({ name: 'Abroad', method: 'Veltra Bank (SWIFT)' })],
    ['DELETE', undefined],
  ])
})
