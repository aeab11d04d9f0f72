import { expect } from 'vitest'
import { enter, press } from './account'
import { journey } from './journey'

journey(
  'a notice stands before the markets until it is accepted, and never comes again',
  async ({ page, exchange }) => {
    // The exchange has a notice for Spain; maya lives in Germany.
    await page.route('**/sandbox/flags', async route => {
      const flags = await (await route.fetch()).text()
      await route.fulfill({ json: JSON.parse(flags.replace('"ES"', '"DE"')) })
    })
    await enter({ page, exchange }, 'maya')

    await page.getByText('You may lose all that you invest').waitFor()
    const saved = page.waitForResponse(
      response => response.url().endsWith('/preferences') && response.request().method() === 'PUT',
    )
    await press(page, 'I understand')
    await page.getByText('Portfolio value').waitFor()
    await saved

    const known = page.waitForResponse(response => response.url().includes('/earn/allocations'))
    await page.reload()
    await known
    await page.getByText('Portfolio value').waitFor()
    await page.waitForTimeout(500)
    expect(await page.getByRole('button', { name: 'I understand' }).count()).toBe(0)
  },
)
