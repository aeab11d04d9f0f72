/*
 * Uses the hidden tools for testers: the values and feed messages that the app shows, and the
 * switch that points it at other addresses. The second journey runs a sandbox of its own beside
 * the one of the scene, and tells by the requests that each has recorded which of them the app is
 * talking to. The addresses are filled in before flip turns the override on, and a second flip
 * leads back.
 */
import type { Page } from 'playwright-core'
import { expect, vi } from 'vitest'
import { createSandbox } from '../apps/sandbox/createSandbox'
import { openSignIn, press, signIn } from './account'
import { journey } from './journey'

journey(
  'a tester finds out what the app knows, and what its feeds say',
  { user: 'maya' },
  async ({ page }) => {
    await page.getByLabel('Go to Account').click()
    const version = page.getByText(/^Version/)
    // Eight taps on the version bring out the tools, which are pressed right below.
    for (let tap = 0; tap < 8; tap++) await version.click()
    await press(page, 'Debug values')
    await page.getByText('Futures signed in').waitFor()
    await press(page, 'Copy')
    await page.getByText('Copied').first().waitFor()

    // The log begins with the first flags, by when the feeds may have said all. A second start has them at once.
    await press(page, 'Settings')
    await page.getByText('WebSocket Debug').waitFor()
    await page.reload()
    await page.getByLabel('Go to Account').click()
    await press(page, 'Settings')
    await press(page, 'WebSocket Debug')
    await page.getByPlaceholder('Search for some JSON').fill('"channel":"balances"')
    await page.getByText('V2_PRIVATE').first().waitFor()
    // Counts tokens whose value doesn't begin with [hidden. An entry with "token":"[hidden…" is
    // passed over, while "token":"abc" would be counted and fail the journey.
    expect(await page.getByText(/"token":"(?!\[hidden)/).count()).toBe(0)
  },
)

/** Turns the switch, after which the app starts anew. */
async function flip(page: Page) {
  await page.getByLabel('Go to Account').click()
  await page.getByRole('switch', { name: 'Override active' }).click()
  // The app reloads upon the press, so the load event is awaited from before it.
  await Promise.all([page.waitForEvent('load'), press(page, 'OK')])
}

journey(
  'a tester sends the app to another exchange and back',
  { user: 'maya' },
  async ({ page, exchange }) => {
    const other = await createSandbox({ seed: 'another' })
    try {
      const feeds = `${other.url.replace('http', 'ws')}/ws`
      const fields = [
        ['Api URL', other.url],
        ['WS - eg', `${feeds}/v1/public`],
        ['WS private', `${feeds}/v1/private`],
        ['WS FE', `${feeds}/frontend`],
        ['Futures URL', other.url],
        ['Futures WS', `${feeds}/futures`],
      ] as const
      await page.getByLabel('Go to Account').click()
      await press(page, 'Developer mode')
      // The label is matched by its beginning, so further text after it does no harm.
      for (const [label, address] of fields) await page.getByLabel(new RegExp(`^${label}`)).fill(address)
      await flip(page)
      // The session is ended at the first exchange before the app leaves it. That is why the user
      // has to sign in again below.
      expect(exchange.requests.some(({ method, path }) => method === 'DELETE' && path === '/session')).toBe(
        true,
      )

      await openSignIn(page)
      await signIn(page, 'maya', 'sunny-market-42!')
      await press(page, 'Skip')
      // Only a request recorded by the other sandbox proves that the app has really moved there.
      const isAsked = () => other.requests.some(({ path }) => path === '/account/settings')
      await vi.waitFor(() => expect(isAsked()).toBe(true), 10_000)

      await flip(page)
      await page.getByLabel('Go to Account').click()
      await page.getByRole('button', { name: 'Sign in', exact: true }).waitFor()
      expect(await page.getByLabel(/^Api URL/).inputValue()).toBe('')
    } finally {
      // Closed even when a step above fails, or the server would go on running.
      await other.close()
    }
  },
)
