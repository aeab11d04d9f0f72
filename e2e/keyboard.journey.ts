import type { Page } from 'playwright-core'
import { expect, vi } from 'vitest'
import { press } from './account'
import { journey } from './journey'
import { openHistory } from './money'

const readFocus = () => document.activeElement?.ariaLabel ?? document.activeElement?.textContent

/** Waits until what is named so has the focus: who listens to the page is there. */
const expectFocus = (page: Page, name: string) =>
  vi.waitFor(async () => expect(await page.evaluate(readFocus)).toBe(name), 5000)

const expectTitle = (page: Page, title: string) =>
  vi.waitFor(async () => expect(await page.title()).toBe(`${title} · Veltra Zim`), 5000)

journey(
  'Escape takes back one step, and leaves the order as it was typed',
  { user: 'maya' },
  async ({ page }) => {
    await page.goto('/goToPair/BTC/USD')
    await press(page, 'Buy')
    const amount = page.getByLabel('BTC amount')
    await amount.fill('0.0012')
    await press(page, 'Buy BTC')
    await page.getByRole('button', { name: 'Swipe to confirm' }).waitFor()
    await expectFocus(page, 'Order')
    await page.keyboard.press('Escape')
    await expectFocus(page, 'Buy BTC')
    expect(await amount.inputValue()).toBe('0.0012')
    await page.keyboard.press('Escape')
    await expectFocus(page, 'Buy')
    expect(await amount.count()).toBe(0)
  },
)

journey('the focus follows to the title of a new screen, and back', { user: 'maya' }, async ({ page }) => {
  await page.getByLabel('Go to Account').click()
  await expectTitle(page, 'Account')
  await press(page, 'Settings')
  await expectFocus(page, 'Settings')
  await expectTitle(page, 'Settings')
  await press(page, 'Back')
  await expectTitle(page, 'Account')
  await expectFocus(page, 'Settings')
})

journey('the keys scroll a page that has just opened', { user: 'maya' }, async ({ page }) => {
  const expectToScroll = (key: string) =>
    vi.waitFor(async () => {
      await page.keyboard.press(key)
      const offsets = await page.evaluate(() => [...document.querySelectorAll('*')].map(it => it.scrollTop))
      expect(Math.max(...offsets)).toBeGreaterThan(0)
    }, 10_000)
  await page.goto('/goToPair/BTC/USD')
  await page.getByRole('button', { name: 'Buy', exact: true }).waitFor()
  await expectToScroll('PageDown')
  await openHistory(page)
  await expectFocus(page, 'History')
  await expectToScroll('Space')
})

journey('no key cancels all orders by mistake', { user: 'maya' }, async ({ page, exchange }) => {
  await page.goto('/goToTrades')
  await page.getByTestId('moreOptions').click()
  await page.getByText('Cancel all orders').click()
  const question = page.getByRole('dialog', { name: 'Cancel all orders?' })
  await question.waitFor()
  await expectFocus(page, 'Keep orders')
  await page.keyboard.press('Escape')
  await question.waitFor({ state: 'detached' })
  expect(exchange.requests.filter(({ method }) => method === 'DELETE')).toEqual([])
})
