import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { press } from './account'
import { journey } from './journey'
import { fillInBankAccount, openAsset } from './money'

const PAUSES_IN_MS = [150, 400, 700, 950]

/** Taps on a button, and again where it was, whatever lies there by then. False when a busy machine has tapped much later. */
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
  await tap()
  await page.waitForTimeout(pause)
  await tap()
  const [first = 0, second = 0] = await times.jsonValue()
  return second - first < 1000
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
    const isQuick = await tapTwice(page, 'Next', pause)
    await page.waitForTimeout(1000)
    if (!isQuick) return
    expect(findWithdrawals()).toEqual([])
    await page.getByText('Leaves your balance').waitFor()
    await page.goBack()
  }
  await press(page, 'Next')
  await press(page, 'Confirm')
  await page.getByText('Withdrawal started').waitFor()
})

journey(
  'who trades without confirmation and taps twice on a market’s button places no order',
  { user: 'maya' },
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
      if (!(await tapTwice(page, 'Buy', pause))) return
      await page.waitForTimeout(1000)
      const orders = exchange.requests.filter(({ method, path }) => method === 'POST' && path === '/orders')
      expect(orders).toEqual([])
      await page.getByLabel('ETH amount').waitFor()
    }
  },
)

journey(
  'who opens an order form and taps on its amount at once can type',
  { user: 'maya' },
  async ({ page }) => {
    await page.goto('/goToPair/ETH/USD')
    await press(page, 'Buy')
    const amount = page.getByLabel('ETH amount')
    await amount.waitFor()
    const find = async () => (await amount.boundingBox()) ?? { x: 0, y: 0 }
    let before = await find()
    let place = before
    // Nobody aims at a field that is still on its way.
    do {
      await page.waitForTimeout(50)
      ;[before, place] = [place, await find()]
    } while (place.y !== before.y)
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
      await page.waitForTimeout(1000)
      expect(await page.title()).toBe(`${title} · Veltra Zim`)
    }
    await page.goto('/goToPair/ETH/USD')
    await press(page, 'Buy')
    await press(page, 'Limit')
    await tapTwice(page, 'Market', 150, 'menuitemradio')
    await page.waitForTimeout(500)
    expect(await page.evaluate(() => document.activeElement?.tagName)).not.toBe('INPUT')
    await page.keyboard.press('Escape')
    await page.getByLabel('ETH amount').waitFor({ state: 'detached' })
    // The value of all that the user owns lies there, and leads to the balances.
    await tapTwice(page, 'Back', 150)
    await expectTitle('Markets')

    await page.getByLabel('Go to Balances').click()
    await tapTwice(page, 'Close', 150)
    await expectTitle('Balances')
    await openAsset(page, 'Euro')
    await page.getByText('Withdraw', { exact: true }).last().waitFor()
    await tapTwice(page, 'Back', 300)
    await expectTitle('Balances')
  },
)
