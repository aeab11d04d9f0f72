import { journey } from './journey'

journey('nothing leads away from the maintenance screen but the end of the maintenance', async ({ page }) => {
  const flags = { downTheTools: false }
  await page.route('**/sandbox/flags', route => route.fulfill({ json: { main: flags } }))
  const price = page.getByTestId('price').first()
  const maintenance = page.getByText('We’ll be back soon')
  await page.goto('/')
  await price.click()
  await page.waitForURL(/goToPair/)

  flags.downTheTools = true
  await maintenance.waitFor()
  await page.goBack()
  await page.waitForTimeout(500)
  await maintenance.waitFor()
  await price.waitFor({ state: 'hidden' })

  flags.downTheTools = false
  await price.waitFor()
})
