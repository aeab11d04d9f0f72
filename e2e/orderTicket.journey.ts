import { expect, vi } from 'vitest'
import { press } from './account'
import { journey } from './journey'
import { confirm } from './money'

journey(
  'a limit order goes from the screen of its market to the open orders',
  { user: 'maya' },
  async ({ page }) => {
    await page.goto('/goToPair/BTC/USD')
    const amount = page.getByLabel('BTC amount')

    await press(page, 'Buy')
    await page.getByLabel('Price in USD').fill('70000')
    await amount.fill('0.5')
    expect(await page.getByLabel('Total in USD').inputValue()).toBe('35000')
    await press(page, 'Buy BTC')
    await page.getByText('This is more than your available balance.').waitFor()

    // Back closes the ticket alone, which comes back as it was.
    await page.goBack()
    await amount.waitFor({ state: 'hidden' })
    await press(page, 'Buy')
    expect(await amount.inputValue()).toBe('0.5')

    await amount.fill('0.00123456')
    await press(page, 'Buy BTC')
    await confirm(page)
    await page.getByText('Order placed').waitFor()
    await page.goto('/goToTrades')
    await page.getByText('0.00123456').waitFor()
  },
)

journey(
  'who looks for another market with an order form open gets to its form, and back',
  { user: 'maya' },
  async ({ page }) => {
    await page.goto('/goToPair/BTC/USD')
    await press(page, 'Buy')
    await page.getByLabel('BTC amount').waitFor()
    await page.getByRole('button', { name: /5x/ }).first().click()
    await page.getByPlaceholder('Code or name').fill('eth eur')
    await page.getByText('/EUR').last().click()
    await page.getByPlaceholder('Code or name').waitFor({ state: 'detached' })
    await page.getByLabel('ETH amount').waitFor()
    // Back closes the form, and then leaves the market, as it does where no form was open.
    await page.goBack()
    await page.getByLabel('ETH amount').waitFor({ state: 'hidden' })
    await page.waitForURL('**/goToPair/ETH/EUR')
    await page.goBack()
    await page.getByText('Search markets').waitFor()
  },
)

journey(
  'an order that closes a position leaves the draft alone, and a turned phone the share of the balance',
  { user: 'maya' },
  async ({ page }) => {
    await page.goto('/goToPair/ETH/USD')
    await press(page, 'Buy')
    const share = page.getByLabel('Share of what you can trade')
    await page.getByLabel('Price in USD').fill('2000')
    await page.getByLabel('Total in USD').fill('400')
    await vi.waitFor(async () => expect(await share.inputValue()).toBe('35'), 5000)
    await page.setViewportSize({ width: 844, height: 390 })
    await page.waitForTimeout(1000)
    // For a frame the slider measures the handle's new place by the track's old width.
    await vi.waitFor(async () => expect(await share.inputValue()).toBe('35'))
    await page.setViewportSize({ width: 390, height: 844 })

    await page.goBack()
    await share.waitFor({ state: 'hidden' })
    await page.getByText(/^Positions \(/).click()
    await page.getByRole('button', { name: / ETH .*0\.8 ETH/ }).click()
    await press(page, 'Close position')
    await page.getByRole('button', { name: /ETH with 5x$/ }).waitFor()
    expect(await page.getByLabel('ETH amount').inputValue()).toBe('0.8')
    await page.goBack()
    await share.waitFor({ state: 'hidden' })
    await press(page, 'Buy')
    await page.getByRole('button', { name: 'Buy ETH', exact: true }).waitFor()
    expect(await page.getByLabel('ETH amount').inputValue()).toBe('0.2')
  },
)
