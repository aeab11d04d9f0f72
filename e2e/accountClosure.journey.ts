import { expect } from 'vitest'
import { press } from './account'
import { expectNoBarriers } from './barriers'
import { journey } from './journey'

const REQUEST = { method: 'POST', path: '/zendesk/request' }

journey(
  'an account is closed once its user knows what that means, and nobody sends the request twice without knowing it',
  // Whatever is still asked for when the exchange ends all sessions is refused.
  { user: 'noah', expected: /net::ERR_|401 \(Unauthorized\)/ },
  async ({ page, exchange }) => {
    await page.getByLabel('Go to Account').click()
    await page.getByRole('button', { name: /^noah/ }).click()
    await page.getByText('Close account').click()
    await page.getByRole('checkbox', { name: 'The fees are too high' }).click()
    await expectNoBarriers(page)
    await press(page, 'Continue')
    await page.getByRole('switch').click()
    await expectNoBarriers(page)

    exchange.change({ lose: [REQUEST] })
    await press(page, 'Close account')
    await page.getByText('We don’t know whether your request has reached us.').waitFor()
    await press(page, 'Not now')
    await press(page, 'Close account')
    await page.getByText('Explore the app').waitFor()
    await page.getByText('Your request has reached us').waitFor()
    const sent = exchange.requests.filter(({ path }) => path === REQUEST.path)
    expect(sent.map(({ body }) => JSON.stringify(body).includes('closure_fees'))).toEqual([true, true])
  },
)
