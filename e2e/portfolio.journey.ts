import type { Page } from 'playwright-core'
import { expect, vi } from 'vitest'
import { press } from './account'
import { journey } from './journey'
import { confirm } from './money'

const readAmounts = (text: string) =>
  Array.from(text.matchAll(/([+-]?)\$([\d,]+\.\d\d)/g), ([, sign, amount]) =>
    Number(`${sign}${amount!.replaceAll(',', '')}`),
  )

/** Reads the total and its parts at one moment, since all of them move with the markets. */
async function readPortfolio(page: Page) {
  const { total, parts } = await page.evaluate(() => {
    const find = (id: string) => document.querySelector<HTMLElement>(`[data-testid="${id}"]`)
    const rows = [...(find('portfolioSpotValue')?.parentElement?.children ?? [])] as HTMLElement[]
    return { total: find('portfolioBalance')?.textContent ?? '', parts: rows.map(row => row.innerText) }
  })
  // Rewards are a part of what earns.
  const amounts = parts.flatMap(text => readAmounts(text).slice(0, text.startsWith('Earn') ? 1 : undefined))
  return { total: readAmounts(total)[0], sum: amounts.reduce((sum, amount) => sum + amount, 0) }
}

const expectTotalOfParts = (page: Page) =>
  vi.waitFor(async () => {
    const { total, sum } = await readPortfolio(page)
    // Each part is rounded to a cent.
    expect(Math.abs(total! - sum)).toBeLessThan(0.05)
  }, 20_000)

async function readHolding(page: Page, asset: string) {
  const text = await page
    .getByText(new RegExp(`^[\\d,.]+ ${asset}$`))
    .last()
    .innerText()
  return Number(text.split(/\s/)[0]!.replaceAll(',', ''))
}

journey('the total is the sum of its parts, and each follows a trade', { user: 'maya' }, async ({ page }) => {
  await page.goto('/goToBalances')
  await expectTotalOfParts(page)
  const before = await readHolding(page, 'BTC')

  await page.goto('/goToPair/BTC/USD')
  await press(page, 'Sell')
  await page.getByLabel('Price in USD').fill('60000')
  await page.getByLabel('BTC amount').fill('0.01')
  await press(page, 'Sell BTC')
  await confirm(page)
  await page.getByText(/^Order (placed|filled)/).waitFor()
  await press(page, 'Done')

  await page.goto('/goToBalances')
  // The fee comes on top.
  await vi.waitFor(async () => expect(await readHolding(page, 'BTC')).toBeCloseTo(before - 0.01, 3), 20_000)
  await expectTotalOfParts(page)
})
