/*
 * Loads the start page and waits until it shows its markets.
 */
import { journey } from './journey'

journey('opens on the markets', async ({ page }) => {
  await page.goto('/')
  await page.getByText('Markets').first().waitFor()
})
