import { expect, vi } from 'vitest'
import { journey } from './journey'
import { openHistory } from './money'

journey(
  'coins that somebody sends show while they arrive, and then count',
  { user: 'maya' },
  async ({ page, exchange }) => {
    const data = { user: 'maya', asset: 'LTC', amount: '1.2345' }
    expect((await page.request.post(`${exchange.url}/sandbox/deposits`, { data })).ok()).toBe(true)
    const findCoins = async () => {
      await openHistory(page)
      await page.getByText('+1.23450000 LTC').waitFor()
    }
    await findCoins()
    await page.getByText('Confirming').waitFor()

    await vi.waitFor(async () => {
      await findCoins()
      expect(await page.getByText('Confirming').count()).toBe(0)
    }, 40_000)
  },
)
