import { expect } from 'vitest'
import { press, signOut } from './account'
import { expectNoBarriers } from './barriers'
import { journey } from './journey'

journey(
  'the account tab tells who the user is, turns the app dark, and leads out of the account for good',
  { user: 'maya' },
  async ({ page }) => {
    const row = (name: string) => page.getByRole('button', { name }).last()
    await page.getByLabel('Go to Account').click()
    await row('m•••@example.com').waitFor()
    await expectNoBarriers(page)
    await row('maya').click()
    await page.getByText('maya@example.com').waitFor()
    await row('Account ID').click()
    await page.getByLabel('Copied').waitFor()
    await expectNoBarriers(page)
    await row('Verification').click()
    await page.getByText('Your level: Pro').waitFor()
    await page.keyboard.press('Escape')
    await press(page, 'Back')

    await row('Settings').click()
    await row('Theme').click()
    await page.getByRole('radio', { name: 'Dark' }).click()
    await row('Theme Dark').waitFor()
    await expectNoBarriers(page)

    await signOut(page)
    await press(page, 'Explore the app')
    await page.getByLabel('Go to Account').click()
    await page.getByRole('button', { name: 'Create account' }).waitFor()
    expect(await page.getByText('maya').count()).toBe(0)
    // The theme is the device's, not the user's.
    await row('Settings').click()
    await row('Theme Dark').waitFor()
  },
)
