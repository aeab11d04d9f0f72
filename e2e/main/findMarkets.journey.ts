import type { Page } from 'playwright-core'
import { press } from '../account'
import { journey } from '../journey'

const row = (page: Page, market: string) =>
  page.getByTestId('markets').getByLabel(`Market List Item ${market}`, { exact: true })

/** Holds a finger on a market. */
async function hold(page: Page, market: string) {
  // Until the screen takes presses.
  await row(page, market).click({ trial: true })
  const box = await row(page, market).boundingBox()
  if (!box) throw new Error(`${market} is not on the screen`)
  await page.mouse.move(box.x + 10, box.y + 10)
  await page.mouse.down()
  await page.getByText(`Go to ${market.replace(' ', '/')}`).waitFor()
  await page.mouse.up()
}

journey('a market is found by its name, starred, and then among the favourites', async ({ page }) => {
  await page.goto('/')
  await row(page, 'BTC USD').waitFor()
  await page.getByRole('search').click()
  await page.getByPlaceholder('Code or name').fill('solana')
  await press(page, 'Add to favorites SOL USD')
  await press(page, 'Market Search Result SOL USD')
  await page.getByText('Order book').waitFor()

  await page.goBack()
  await row(page, 'SOL USD').waitFor()
  await hold(page, 'SOL USD')
  await press(page, 'Remove from favorites')
  await row(page, 'SOL USD').waitFor({ state: 'detached' })
})
