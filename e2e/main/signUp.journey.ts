import { expect } from 'vitest'
import { press } from '../account'
import { journey } from '../journey'
import { choose, code, introduce, openSignUp, readCode } from '../newAccount'
import { watchSecrets } from '../watchSecrets'

journey(
  'a stranger becomes a user, and no secret stays anywhere',
  { expected: /status of 400/ },
  async ({ page, exchange }) => {
    const watch = watchSecrets(page)
    await openSignUp(page)
    await introduce(page)
    await choose(page, /^Country/, 'Iran')
    await page.getByText('We can’t serve Iran yet').waitFor()
    await choose(page, /^Country/, 'Canada')
    await press(page, 'Continue')
    await choose(page, /^Region/, 'Ontario')
    await page.getByRole('checkbox', { name: 'Accept terms' }).click()
    await press(page, 'Create account')
    await code(page).fill('000000')
    await page.getByText('This code isn’t right.').waitFor()
    await code(page).fill(await readCode(exchange))
    await page.getByText('Your account is ready').waitFor()
    await press(page, 'Later')
    await page.getByText('Verify later?').waitFor()
    await press(page, 'Later')
    await page.getByLabel('Go to Account').click()
    await page.getByText('o•••@example.com').waitFor()
    expect(await watch.findLeaks()).toEqual([])
  },
)
