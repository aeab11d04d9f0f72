import { expect } from 'vitest'
import { openSignIn, press, signIn } from './account'
import { expectNoBarriers } from './barriers'
import { journey } from './journey'

journey('no component keeps people with disabilities out', async ({ page }) => {
  await page.goto('/gallery')
  // The end of a journey is checked by itself.
  await page.getByText('Asset icons').first().waitFor()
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

journey('nothing that a trader needs keeps people with disabilities out', async ({ page }) => {
  await page.goto('/')
  await openSignIn(page)
  await expectNoBarriers(page)
  await signIn(page, 'maya', 'sunny-market-42!')
  await press(page, 'Skip')
  for (const [path, sign] of [
    ['/goToTrades', 'Orders (1)'],
    ['/goToBalances', 'Futures'],
    ['/goToPair/futures/BTC/USD/PF_XBTUSD', 'Orders (1)'],
    ['/goToPriceAlertModal', 'Price at or above'],
    ['/goToPair/BTC/USD', 'Buy'],
  ] as const) {
    await page.goto(path)
    await page.getByText(sign).filter({ visible: true }).first().waitFor()
    await page.waitForTimeout(500)
    await expectNoBarriers(page)
  }
  await press(page, 'Create alert')
  await page.getByLabel('Price input').waitFor()
  await page.waitForTimeout(500)
  await expectNoBarriers(page)
  await page.goBack()
  await press(page, 'Buy')
  await page.getByLabel('BTC amount').fill('0.00123456')
  await expectNoBarriers(page)
  await press(page, 'Buy BTC')
  await page.getByRole('button', { name: 'Swipe to confirm' }).waitFor()
  await expectNoBarriers(page)
})

journey('no open menu or panel keeps people with disabilities out', { user: 'maya' }, async ({ page }) => {
  for (const [path, ...names] of [
    ['/', /^Filters/],
    ['/goToPair/BTC/USD', /^Select chart type/],
    ['/goToPair/BTC/USD', /^Buy$/, /^Limit$/],
    ['/goToPair/futures/BTC/USD/PF_XBTUSD', /^Funding rate/],
    ['/goToTrades', /options$/i],
    ['/goToNotificationCenter', /price alert$/],
  ] as const) {
    await page.goto(path)
    for (const name of names)
      await page.getByRole('button', { name }).filter({ visible: true }).last().click()
    await page.waitForTimeout(500)
    await expectNoBarriers(page)
  }
})
