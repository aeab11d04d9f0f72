import { expect } from '@jest/globals'
import { signIn } from './account'
import { onPhone } from './phone'

onPhone('a price alert is created once and seen among the others', async ({ phone, exchange }) => {
  const { press, see, type } = phone
  await signIn(phone)
  await press('Alerts center')
  await press('Price alerts')
  await press('Create price alert')
  await see('BTC/USD')
  await type('Price input', '123456')
  await press('Create alert')
  await see(/123,456/)
  const sent = exchange.requests.filter(
    ({ method, path }) => method === 'POST' && path === '/markets/triggers/alerts',
  )
  expect(sent).toHaveLength(1)
})
