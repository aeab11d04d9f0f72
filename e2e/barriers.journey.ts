import { expect } from 'vitest'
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
  // By name, as the tabs of one screen go when another one opens.
  const tabs = page.getByRole('tab')
  const names = await tabs.evaluateAll(all => all.map(tab => tab.ariaLabel ?? tab.textContent ?? ''))
  expect(names.length).toBeGreaterThan(4)
  for (const name of names) {
    await page.getByRole('tab', { name, exact: true }).click()
    await page.waitForTimeout(500)
    await expectNoBarriers(page)
  }
})
