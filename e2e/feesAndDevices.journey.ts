import { expect } from 'vitest'
import { press } from './account'
import { journey } from './journey'

journey('a user sees what they trade and pay, for futures too', { user: 'maya' }, async ({ page }) => {
  await page.getByLabel('Go to Account').click()
  await page.getByRole('button', { name: /^maya/ }).click()
  await press(page, 'Fees')
  await page.getByText('Your 30-day trading volume').waitFor()
  await page.getByText('0.25 %').last().waitFor()
  await page.getByRole('tab', { name: 'Futures fees' }).click()
  await page.getByText('0.0125 %').waitFor()
  await press(page, 'Close')
  await page.getByText('Account details').waitFor()
})

journey('who disconnects a lost phone stays signed in here', { user: 'maya' }, async ({ page }) => {
  await page.getByLabel('Go to Account').click()
  await press(page, 'Devices')
  const phone = page.getByRole('button', { name: /^Maya’s iPhone/ })
  await phone.click()
  await page.getByText('That device will be signed out.').waitFor()
  await page.getByRole('button', { name: 'Disconnect', exact: true }).last().dblclick()
  await phone.waitFor({ state: 'detached' })
  await page.getByRole('button', { name: /This device/ }).waitFor()

  await press(page, 'Disconnect all')
  await page.getByText('2 connected devices').waitFor()
  await press(page, 'Disconnect all devices')
  await page.getByRole('button', { name: /^Pixel 9/ }).waitFor({ state: 'detached' })
  expect(await page.getByRole('button', { name: /This device/ }).count()).toBe(1)
})
