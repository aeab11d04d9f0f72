import type { Page } from 'playwright-core'
import { expect, vi } from 'vitest'
import { openSignIn, press, signIn } from './account'
import { journey, type Scene } from './journey'

/** Notifications of the browser stand outside the page, so it keeps its alerts: the same prices fill orders as well. */
const keepNotifications = (page: Page) =>
  page.addInitScript(() => {
    const shown: Notification[] = []
    class KeptNotification extends Notification {
      constructor(title: string, options?: NotificationOptions) {
        super(title, options)
        if (title.endsWith('price alert')) shown.push(this)
      }
    }
    Object.assign(window, { Notification: KeptNotification, shown })
  })

const readNotifications = (page: Page) =>
  page.evaluate(() => (window as unknown as { shown: Notification[] }).shown.map(({ title }) => title))

const clickNotification = (page: Page) =>
  page.evaluate(() => {
    ;(window as unknown as { shown: Notification[] }).shown.at(-1)?.dispatchEvent(new Event('click'))
  })

const putBehind = (page: Page) =>
  page.evaluate(() => Object.defineProperty(document, 'visibilityState', { get: () => 'hidden' }))

const allowNotifications = async ({ page, exchange }: Scene) => {
  const isAnswered = (path: string, method: string) =>
    exchange.requests.some(request => request.path === path && request.method === method)
  await keepNotifications(page)
  await page.reload()
  await page.context().grantPermissions(['notifications'])
  await vi.waitFor(() => {
    expect(isAnswered('/notifications/preferences', 'PATCH')).toBe(true)
    expect(isAnswered('/token/register', 'POST')).toBe(true)
  }, 20_000)
}

journey(
  'a price alert reaches its user with the app in front and behind, and leads to its market',
  { user: 'maya' },
  async ({ page, exchange }) => {
    await allowNotifications({ page, exchange })
    exchange.change({ prices: { 'BTC/USD': 50_000 } })
    await page.getByRole('alert').getByText('BTC/USD price alert').click()
    await page.waitForURL('**/goToPair/BTC/USD')
    expect(await readNotifications(page)).toEqual(['BTC/USD price alert'])

    await putBehind(page)
    exchange.change({ prices: { 'ETH/USD': 9000 } })
    await vi.waitFor(
      async () =>
        expect(await readNotifications(page)).toEqual(['BTC/USD price alert', 'ETH/USD price alert']),
      20_000,
    )
    expect(await page.getByText('ETH/USD price alert').count()).toBe(0)
    await clickNotification(page)
    await page.waitForURL('**/goToPair/ETH/USD')
  },
)

journey('messages of the exchange are read, opened and put away', async ({ page }) => {
  await page.goto('/')
  await openSignIn(page)
  await signIn(page, 'maya', 'sunny-market-42!')
  await press(page, 'Skip')
  await page.getByTestId('unread').waitFor()
  await press(page, 'Alerts center')
  await page.getByText('New terms for staking').waitFor()
  await page.getByRole('button', { name: 'More updates (2 unread)' }).click()
  await page.getByText('Sign in more safely').waitFor()
  await press(page, 'Back')
  await page.getByRole('button', { name: 'More updates', exact: true }).waitFor()

  await page.getByLabel('Close').last().click()
  await page.getByText('More futures to trade').click()
  await page.waitForURL(/Futures/)
})
