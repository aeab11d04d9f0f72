import { expect, vi } from 'vitest'
import { press } from './account'
import { journey } from './journey'

journey(
  'a price alert goes off when its market gets there, and is set again',
  { user: 'maya' },
  async ({ page, exchange }) => {
    const alerts = () =>
      exchange.requests
        .filter(({ method, path }) => method !== 'GET' && path === '/markets/triggers/alerts')
        .map(({ body }) => (body as { condition: { right: { value: string } } }).condition.right.value)

    await page.goto('/goToPair/ETH/USD')
    await press(page, 'Create alert')
    const price = page.getByLabel('Price input')
    await vi.waitFor(async () => expect(await price.inputValue()).toMatch(/^\d+\.\d\d$/), 20_000)
    await price.fill('4321')
    await page.getByRole('dialog').getByRole('button', { name: 'Create alert' }).click()
    await price.waitFor({ state: 'detached' })

    await page.goto('/goToPriceAlertModal')
    await page.getByRole('button', { name: 'Alert options' }).first().click()
    await page.getByRole('menu').getByText('Edit', { exact: true }).click()
    await price.fill('5000')
    await press(page, 'Save changes')
    await price.waitFor({ state: 'detached' })
    expect(alerts()).toEqual(['4321', '5000'])

    exchange.change({ prices: { 'ETH/USD': 5100 } })
    const tab = (name: string) => page.getByRole('tab', { name })
    await vi.waitFor(async () => {
      // Each tab loads when the user comes to it.
      await tab('Active').click()
      await tab('History').click()
      expect(await page.getByText('Price at or above $5,000.00 USD').last().isVisible()).toBe(true)
    }, 20_000)
    exchange.change({ prices: { 'ETH/USD': 3000 } })
    await page.getByRole('button', { name: 'Alert options' }).last().click()
    await page.getByRole('menu').getByText('Reactivate').click()
    await page.getByText('Alert reactivated').waitFor()
    expect(alerts()).toEqual(['4321', '5000', '5000'])

    // The app knows an older price of the market, too.
    await press(page, 'Create price alert')
    await vi.waitFor(async () => expect(await price.inputValue()).toMatch(/^(2999|300\d)\./), 20_000)
  },
)
