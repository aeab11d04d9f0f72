import { setTimeout as delay } from 'node:timers/promises'
import type { Page } from 'playwright-core'
import { expect, vi } from 'vitest'
import { press } from './account'
import { findPlace } from './findPlace'
import { journey } from './journey'
import { fillInBankAccount, findOrders, openAsset } from './money'

const PAUSES_IN_MS = [150, 400, 700, 950]

/** So long the second of two taps presses nothing that moves money, and nothing at all of what has just come into view. */
const BINDING_IN_MS = 1000
const SEEN_IN_MS = 300

/**
 * Taps on a button, and again where it was, whatever lies there by then. Tells how long after each other the page was touched,
 * which on a busy machine is longer than the pause.
 */
async function tapTwice(
  page: Page,
  name: string,
  pause: number,
  role: 'button' | 'menuitemradio' = 'button',
) {
  const button = page.getByRole(role, { name, exact: true }).last()
  await button.click({ trial: true })
  const { x = 0, y = 0, width = 0, height = 0 } = (await button.boundingBox()) ?? {}
  const times = await page.evaluateHandle(() => {
    const touched: number[] = []
    document.addEventListener('touchstart', ({ timeStamp }) => touched.push(timeStamp), { capture: true })
    return touched
  })
  const tap = () => page.touchscreen.tap(x + width / 2, y + height / 2)
  // A finger doesn't wait until the page has heard of the first tap.
  await Promise.all([tap(), delay(pause).then(tap)])
  const [first = 0, second = 0] = await times.jsonValue()
  return second - first
}

journey('who taps twice sends no withdrawal that was never read', { user: 'maya' }, async scene => {
  const { page, exchange } = scene
  const findWithdrawals = () =>
    exchange.requests.filter(({ method, path }) => method === 'POST' && path === '/withdrawals')
  await openAsset(page, 'Euro')
  await press(page, 'Withdraw')
  await page.getByText('Choose a bank account').last().click()
  await press(page, 'Manage bank accounts')
  await fillInBankAccount(page)
  await press(page, 'Add account')
  await page.getByLabel('Amount to withdraw').last().fill('20')
  for (const pause of PAUSES_IN_MS) {
    if ((await tapTwice(page, 'Next', pause)) > BINDING_IN_MS) return
    await page.waitForTimeout(1000)
    expect(findWithdrawals()).toEqual([])
    await page.getByText('Taken from your balance').waitFor()
    await page.goBack()
  }
  await press(page, 'Next')
  await press(page, 'Confirm')
  await page.getByText('Withdrawal started').waitFor()
})

journey(
  'who trades without confirmation and taps twice places no order that was never read',
  { user: 'maya', expected: /net::ERR_/ },
  async ({ page, exchange }) => {
    await page.goto('/goToAccountSettings')
    await page.getByRole('switch', { name: 'Enable skip order confirmations' }).click()
    await page.getByRole('switch', { name: 'Disable skip order confirmations' }).waitFor()
    await page.waitForFunction(() =>
      Object.values(localStorage).some(text => String(text).includes('"skipOrderConfirmation":"true"')),
    )
    await page.goto('/goToPair/ETH/USD')
    await press(page, 'Buy')
    await page.getByLabel('Price in USD').fill('1000')
    await page.getByLabel('ETH amount').fill('0.1')
    for (const pause of PAUSES_IN_MS) {
      await page.getByLabel('ETH amount').blur()
      await page.keyboard.press('Escape')
      await page.getByLabel('ETH amount').waitFor({ state: 'detached' })
      if ((await tapTwice(page, 'Buy', pause)) > BINDING_IN_MS) return
      await page.waitForTimeout(1000)
      expect(findOrders(exchange)).toEqual([])
      await page.getByLabel('ETH amount').waitFor()
    }
    exchange.change({ lag: 12_000, lose: [{ method: 'POST', path: '/orders' }] })
    await press(page, 'Buy ETH')
    await press(page, 'OK')
    // Above the keyboard the button lies where the question has the one that places another order.
    await page.getByLabel('ETH amount').click()
    await page.evaluate(() => {
      Object.defineProperty(visualViewport, 'height', { get: () => 530 })
      visualViewport?.dispatchEvent(new Event('resize'))
    })
    if ((await tapTwice(page, 'Buy ETH', 900)) > BINDING_IN_MS) return
    await page.waitForTimeout(1000)
    expect(findOrders(exchange)).toHaveLength(1)
    await press(page, 'Place this one as well')
    await vi.waitFor(() => expect(findOrders(exchange)).toHaveLength(2), 5000)
  },
)

journey(
  'who opens an order form and taps on its amount at once can type',
  { user: 'maya' },
  async ({ page }) => {
    await page.goto('/goToPair/ETH/USD')
    await press(page, 'Buy')
    const amount = page.getByLabel('ETH amount')
    // Nobody aims at a field that is still on its way.
    const place = await findPlace(amount)
    await page.touchscreen.tap(place.x + 20, place.y + 10)
    await page.keyboard.type('0.1')
    expect(await amount.inputValue()).toBe('0.1')
    await page.keyboard.press('Escape')
    await amount.waitFor({ state: 'detached' })
  },
)

journey(
  'who taps twice on what closes or leads back presses nothing that lay below it',
  { user: 'maya' },
  async ({ page }) => {
    const expectTitle = async (title: string) => {
      const isOpen = (expected: string) => document.title === expected
      await page.waitForFunction(isOpen, `${title} · Veltra Zim`)
      // What was pressed as well would open by then.
      await page.waitForTimeout(1000)
      expect(await page.title()).toBe(`${title} · Veltra Zim`)
    }
    await page.goto('/goToPair/ETH/USD')
    await press(page, 'Buy')
    await press(page, 'Limit')
    if ((await tapTwice(page, 'Market', 150, 'menuitemradio')) > SEEN_IN_MS) return
    await page.waitForTimeout(500)
    expect(await page.evaluate(() => document.activeElement?.tagName)).not.toBe('INPUT')
    await page.keyboard.press('Escape')
    await page.getByLabel('ETH amount').waitFor({ state: 'detached' })
    // The value of all that the user owns lies there, and leads to the balances.
    if ((await tapTwice(page, 'Back', 150)) > SEEN_IN_MS) return
    await expectTitle('Markets')

    await page.getByLabel('Go to Balances').click()
    if ((await tapTwice(page, 'Close', 150)) > SEEN_IN_MS) return
    await expectTitle('Balances')
    await openAsset(page, 'Euro')
    await page.getByText('Withdraw', { exact: true }).last().waitFor()
    if ((await tapTwice(page, 'Back', 150)) > SEEN_IN_MS) return
    await expectTitle('Balances')
  },
)
