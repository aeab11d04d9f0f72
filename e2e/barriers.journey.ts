import { expectNoBarriers } from './barriers'
import { journey } from './journey'

journey('no component keeps people with disabilities out', async ({ page }) => {
  await page.goto('/gallery')
  await page.getByText('Asset icons').first().waitFor()
  await expectNoBarriers(page)
})

journey('no main screen keeps people with disabilities out', async ({ page }) => {
  await page.goto('/')
  await page.getByTestId('price').first().waitFor()
  await expectNoBarriers(page)
  for (const tab of await page.getByRole('tab').all()) {
    await tab.click()
    await page.waitForTimeout(500)
    await expectNoBarriers(page)
  }
})
