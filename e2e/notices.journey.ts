import { expect } from 'vitest'
import { enter, press } from './account'
import { journey } from './journey'

journey(
  'notices stand before the markets until they are accepted, and never come again',
  async ({ page, exchange }) => {
    // The exchange has two notices for Spain; maya lives in Germany.
    await page.route('**/sandbox/flags', async route => {
      const flags = await (await route.fetch()).text()
      await route.fulfill({ json: JSON.parse(flags.replaceAll('"ES"', '"DE"')) })
    })
    await enter({ page, exchange }, 'maya')

    await page.getByText('You may lose all that you invest').waitFor()
    await press(page, 'I understand')
    await page.goBack()
    const saved = page.waitForResponse(
      response => response.url().endsWith('/preferences') && /tos/.test(response.request().postData() ?? ''),
    )
    await press(page, 'I accept')
    await page.getByText('Portfolio value').waitFor()
    await saved

    const known = page.waitForResponse(response => response.url().includes('/earn/allocations'))
    await page.reload()
    await known
    await page.getByText('Portfolio value').waitFor()
    await page.waitForTimeout(500)
    expect(await page.getByRole('button', { name: /^I (understand|accept)$/ }).count()).toBe(0)
  },
)
