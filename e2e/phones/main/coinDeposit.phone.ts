import { expect } from '@jest/globals'
import { signIn } from '../account'
import { onPhone } from '../phone'

onPhone('a coin comes to a new address on the chosen network', async ({ phone, exchange }) => {
  const { press, see } = phone
  await signIn(phone)
  await press('Go to Balances')
  await press('Tether USD')
  await press('Deposit')
  await press('Tron')
  await see(/Only deposit USDT from the Tron network/)
  await press('I understand')
  await press('Copy address')
  await see('Address copied')
  await see(/^T\w{33}$/)
  const created = exchange.requests.filter(
    ({ method, path }) => method === 'POST' && path === '/deposits/addresses',
  )
  expect(created.map(({ body }) => body)).toEqual([
    expect.objectContaining({ asset: 'USDT', method: 'Tether USD (Tron)' }),
  ])
  await fetch(`${exchange.url}/sandbox/deposits`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ user: 'maya', asset: 'USDT', method: 'Tether USD (Tron)', amount: '25' }),
  })
  await press('View history')
  await see('Confirming')
})
