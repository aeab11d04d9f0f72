import { expect, vi } from 'vitest'
import { press } from './account'
import { journey } from './journey'

const WINDOWS = {
  'upright, without the keyboard': { width: 360, height: 640 },
  'upright, with the keyboard': { width: 360, height: 360 },
  'turned, without the keyboard': { width: 640, height: 360 },
  'turned, with the keyboard': { width: 640, height: 170 },
}

journey(
  'an amount typed on a small phone stays whole, and its button in reach',
  { user: 'maya' },
  async ({ page }) => {
    await page.setViewportSize(WINDOWS['upright, without the keyboard'])
    await page.goto('/goToPair/BTC/USD')
    await press(page, 'Buy')
    const amount = page.getByLabel('BTC amount')
    await amount.tap()
    await page.setViewportSize(WINDOWS['upright, with the keyboard'])
    await amount.pressSequentially('0.00123456', { delay: 30 })
    expect(await amount.inputValue()).toBe('0.00123456')
    for (const [name, size] of Object.entries(WINDOWS)) {
      await page.setViewportSize(size)
      for (const part of [amount, page.getByRole('button', { name: 'Buy BTC', exact: true })]) {
        // The panel takes its time to move.
        await vi.waitFor(async () => {
          const box = await part.boundingBox()
          expect(box && box.y >= 0 && box.y + box.height <= size.height, name).toBe(true)
        }, 10_000)
      }
    }
  },
)
