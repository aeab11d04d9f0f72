import { expect, vi } from 'vitest'
import { press } from './account'
import { journey } from './journey'

journey('trouble is told at the top of the markets as long as it lasts', async ({ page, exchange }) => {
  const maintenance = page.getByText('The exchange is down for maintenance.')
  const feedTrouble = page.getByText('Live data is delayed.')
  const offline = page.getByText('You’re offline.')
  await page.goto('/')
  await page.getByTestId('price').first().waitFor()

  exchange.change({ system: 'maintenance' })
  await maintenance.waitFor()
  exchange.change({ system: 'online' })
  await maintenance.waitFor({ state: 'hidden' })

  await exchange.stop()
  await feedTrouble.waitFor()
  await page.context().setOffline(true)
  await offline.waitFor()
  await feedTrouble.waitFor({ state: 'hidden' })

  await exchange.start()
  await page.context().setOffline(false)
  await offline.waitFor({ state: 'hidden' })
  await feedTrouble.waitFor({ state: 'hidden' })
})

journey(
  'nobody is taken for a visitor while their account can’t be opened, and it follows by itself',
  { user: 'maya', expected: /status of (429|503)/ },
  async ({ page }) => {
    const pause = { status: 429, headers: { 'retry-after': '15' } }
    await page.route('**/session/expiration', route => route.fulfill(pause), { times: 1 })
    await page.reload()
    const notice = page.getByText('You’re still signed in')
    await notice.first().waitFor()
    await page.getByLabel('Go to Balances').click()
    await page.getByText('We couldn’t load this.').waitFor()
    await page.getByLabel('Go to Account').click()
    await page.getByText('Sign out').waitFor()
    expect(await page.getByText('Create account').count()).toBe(0)
    await page.getByLabel('Go to Markets').click()
    await page.getByText('BTC/USD').first().click()
    await press(page, 'Buy')
    await press(page, 'Got it')
    await vi.waitFor(async () => expect(await notice.count()).toBe(0), 20_000)
    await press(page, 'Buy')
    await page.getByLabel('Price in USD').waitFor()
  },
)

journey(
  'the markets wait but a moment for an account whose answer is lost, and what needs the account waits for it',
  { user: 'maya' },
  async ({ page }) => {
    const loseAnswer = () => page.route('**/session/expiration', () => undefined, { times: 1 })
    await loseAnswer()
    await page.reload()
    await page.getByTestId('price').first().waitFor({ timeout: 5000 })
    await page.getByText('You’re still signed in').first().waitFor()
    await page.getByText('Portfolio value').waitFor({ timeout: 10_000 })

    await loseAnswer()
    await page.goto('/goToBalances/spot')
    await page.getByText('Spot balance').waitFor({ timeout: 15_000 })
    expect(page.url()).toContain('/goToBalances/spot')
  },
)
