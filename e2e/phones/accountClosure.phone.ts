import { expect } from '@jest/globals'
import { signIn } from './account'
import { onPhone } from './phone'

onPhone('an account is closed once its user knows what that means', async ({ phone, exchange }) => {
  const { press, see, turnOn } = phone
  await signIn(phone)
  await press('Go to Account')
  await press(/^maya/)
  await press('Close account')
  await press('The fees are too high')
  await press('Continue')
  await turnOn(/I understand/)
  await press('Close account')
  await see('Explore the app')
  const sent = exchange.requests.filter(({ path }) => path === '/zendesk/request')
  expect(sent).toHaveLength(1)
})
