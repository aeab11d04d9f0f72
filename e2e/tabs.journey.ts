/*
 * Checks that a session is shared by the tabs of a browser and ends for each of them together,
 * also when the exchange can't be reached or ends it by itself. What the user sees is compared
 * with findSessions, which asks the services directly. Signing out and in goes through the shared
 * account helpers, and a different user signs in where a leftover of the first could otherwise
 * pass for success.
 */
import type { Page } from 'playwright-core'
import { expect, vi } from 'vitest'
import { openSignIn, press, signIn, signOut } from './account'
import { journey } from './journey'

/** Which services still answer to the cookies of this browser. */
async function findSessions({ request }: Page) {
  const services = ['/api/internal/session/expiration', '/api/auth/v1/isloggedin']
  // These requests carry the cookies of the browser context but don't pass through the page, so
  // its routes don't hold them up. Signed in, both services answer and the result is 2; signed out
  // it is 0.
  const answers = await Promise.all(services.map(path => request.get(path)))
  return answers.filter(answer => answer.ok()).length
}

journey(
  'all tabs are one user, who stays signed in when they are closed, and out when one of them is left',
  // What a slow page was still asking for when its user signed out is refused.
  { user: 'maya', expected: /status of 401/ },
  async ({ page }) => {
    // A page of the same context shares cookies and storage with the first, as a second tab does.
    const second = await page.context().newPage()
    await second.goto('/')
    await second.getByLabel('Go to Balances').click()
    await second.waitForURL('**/goToBalances')
    await vi.waitFor(async () => expect(await findSessions(page)).toBe(2), 10_000)

    await signOut(page)
    await second.getByText('You’ve been signed out').waitFor()
    await vi.waitFor(async () => expect(await findSessions(page)).toBe(0), 10_000)

    await press(page, 'Sign in')
    await signIn(page, 'grace', 'maple-harvest-26!')
    await press(page, 'Skip')
    await page.getByLabel('Go to Account').click()
    await page.getByText('Sign out').waitFor()
    // Closing the tab that signed in must not end the session for the one that remains.
    await page.close()
    await second.getByLabel('Go to Account').click()
    await second.getByText('Sign out').waitFor()
  },
)

journey(
  'who signs out without the exchange leaves no session behind, and gets back in',
  { user: 'maya', expected: /net::ERR_/ },
  async ({ page }) => {
    // The exchange hears nothing of the sign-out, so its sessions can outlast it. They have to be
    // gone once the app has loaded again with its requests let through.
    await page.route('**/api/**', route => route.abort())
    await signOut(page)
    await page.unroute('**/api/**')
    await page.reload()
    await vi.waitFor(async () => expect(await findSessions(page)).toBe(0), 10_000)
    await openSignIn(page)
    await signIn(page, 'grace', 'maple-harvest-26!')
    await press(page, 'Skip')
    await page.getByLabel('Go to Account').click()
    await page.getByText('Sign out').waitFor()
  },
)

journey(
  'who loses the session is told once, and led back after signing in',
  { user: 'maya', expected: /status of 401/ },
  async ({ page, exchange }) => {
    await page.getByLabel('Go to Balances').click()
    await page.waitForURL('**/goToBalances')
    // The sessions end on the side of the exchange, and the app finds out by the requests of the
    // reload.
    exchange.change({ endSessions: 'ended' })
    await page.reload()
    await page.getByText('You’ve been signed out').waitFor()
    await press(page, 'Sign in')
    await signIn(page, 'maya', 'sunny-market-42!')
    await press(page, 'Skip')
    await page.waitForURL('**/goToBalances')
  },
)
