import { expect } from '@jest/globals'
import { signIn } from './account'
import { onPhone } from './phone'

onPhone('the exchange asks what an account is for, and is told', async ({ phone, exchange }) => {
  const { press, see, type } = phone
  await fetch(`${exchange.url}/sandbox/verification`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ user: 'maya', questionnaire: 'purpose' }),
  })
  await signIn(phone)
  await see('We have some questions')
  await press('Continue')
  await type('Street and number', 'Elm 1')
  await type('City', 'Hamburg')
  await type('Postcode', '20095')
  await press('Continue')
  await press('To pay others')
  await press('Continue')
  await type('Which country do you send money to?', 'Spain')
  await press('Continue')
  await press('Companies')
  await press('Continue')
  await see('Thank you for your answers')
  const answers = exchange.requests.filter(({ method }) => method === 'PATCH')
  expect(answers.map(({ body }) => body)).toEqual([
    expect.objectContaining({
      city: 'Hamburg',
      account_purpose: { category: 'payments', receiver_country: 'Spain', receiver_kind: 'company' },
    }),
  ])
  await press('Done')
  await see('Portfolio value')
})
