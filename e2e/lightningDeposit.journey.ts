import { expect, vi } from 'vitest'
import { press } from './account'
import { expectNoBarriers } from './barriers'
import { journey } from './journey'
import { openAsset } from './money'

journey(
  'an invoice asks for the amount that was typed last, and its payment shows in the history',
  { user: 'maya' },
  async ({ page, exchange }) => {
    await openAsset(page, 'Bitcoin')
    await page.getByRole('button', { name: 'Deposit' }).last().click()
    await page.getByText('Lightning', { exact: true }).last().click()
    await press(page, 'I understand')

    const field = page.getByLabel('Amount to deposit')
    await field.fill('1')
    await page.getByText(/^The most you can enter is 0.1/).waitFor()
    await expectNoBarriers(page)

    // The answer comes when its amount has been given up.
    await field.fill('0.02')
    exchange.change({ delay: 1500 })
    await press(page, 'Create invoice')
    await page.goBack()
    await press(page, 'I understand')
    await field.fill('0.0000700')
    const asked = () =>
      exchange.requests.filter(({ path }) => path === '/deposits/encode').map(({ body }) => body)
    await vi.waitFor(() => expect(asked()).toHaveLength(1), 10_000)
    exchange.change({ delay: 0 })
    await page.waitForTimeout(500)
    expect(await field.inputValue()).toBe('0.0000700')
    await press(page, 'Create invoice')
    await page.getByText('0.00007000 BTC').waitFor()
    await expectNoBarriers(page)
    await press(page, 'Copy invoice')
    await page.getByRole('button', { name: 'Invoice copied' }).waitFor()

    expect(asked()).toMatchObject([{ amount: '0.02' }, { amount: '0.00007' }])
    const data = { user: 'maya', asset: 'XBT', method: 'Bitcoin Lightning', amount: '0.00007' }
    await page.request.post(`${exchange.url}/sandbox/deposits`, { data })
    await press(page, 'View history')
    await page.getByText('+0.00007000 BTC').last().waitFor()
  },
)
