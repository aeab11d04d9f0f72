/*
 * Stakes assets from start to end: once from an empty balance, with a purchase on the way, and
 * once from the overview of rewards, followed by an early exit. Both journeys go through amount,
 * review and confirmation, and the second then moves the sandbox's time forward to come close to a
 * payday. Rows and choices are pressed through pick, which takes the last button that matches.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { press } from './account'
import { journey } from './journey'
import { confirm } from './money'

/**
 * A name matches as a part of the button's label, and screens below may hold the same one. The
 * last match is the one pressed.
 */
const pick = (page: Page, name: string) => page.getByRole('button', { name }).last().click()

journey('a user buys what they lack, and stakes it at once', { user: 'maya' }, async ({ page }) => {
  await page.goto('/goToStake')
  const asset = (name: string) => page.getByRole('button', { name })
  await asset('Ethereum').last().waitFor()
  // The name is misspelt on purpose of the search: Cosmos must still be found by it.
  await page.getByPlaceholder('Search by name or code').fill('cosmoss')
  // The list moves once it has been searched, and a press that comes earlier may miss its row.
  await asset('Ethereum').last().waitFor({ state: 'detached' })
  await pick(page, 'Cosmos')
  await page.getByText(/You don’t have enough ATOM/).waitFor()
  await press(page, 'Buy')
  await page.getByText('Limit', { exact: true }).last().click()
  await page.getByText('Market', { exact: true }).last().click()
  await page.getByLabel('ATOM amount').fill('10')
  await press(page, 'Buy ATOM')
  await confirm(page)
  await page.getByText(/by staking your ATOM/).waitFor()
  await press(page, 'Stake')
  await press(page, 'I understand')
  // The 10 ATOM just bought are already filled in, so the user needn't type the amount again.
  expect(await page.getByLabel('Amount in ATOM').inputValue()).toBe('10')
  await press(page, 'Review')
  await confirm(page)
  await page.getByText('You are staking').waitFor()
  await press(page, 'Done')
  // Nobody gets back into what is over.
  await page.goBack()
  // A count is taken at once and doesn't wait. Without the pause it could be 0 merely because the
  // earlier screen had not been drawn yet.
  await page.waitForTimeout(1000)
  expect(await page.getByText('Swipe to confirm').count()).toBe(0)
})

journey(
  'a user chooses a term, and hears before a payday which reward they would give up',
  { user: 'maya' },
  async ({ page }) => {
    await page.goto('/goToBalances')
    await page.getByText('Total rewards').first().click()
    await page.getByText('Ready to earn').waitFor()
    await press(page, 'Earn')
    await page.getByText('More assets that earn').waitFor()
    await pick(page, 'Solana')
    await pick(page, 'Flexible')
    await page.getByLabel('Amount in SOL').fill('2')
    await press(page, 'Review')
    await confirm(page)
    await page.getByText('You are staking').waitFor()
    await press(page, 'Done')

    // After 6.5 days, half a day is left until seven are full, which is why the timer below may
    // show 12:00:00 or 11:59:58. The app learns of the leap by the reload.
    await page.request.post('/sandbox/earn', { data: { days: 6.5 } })
    await page.reload()
    await page.getByText('Flexible').last().click()
    await press(page, 'Unstake')
    await page.getByText(/you give up your next reward of about 0\.0015\d+ SOL/).waitFor()
    expect(await page.getByRole('timer').textContent()).toMatch(/^1[12]:\d\d:\d\d$/)
    await press(page, 'Unstake anyway')
    await page.getByLabel('Amount in SOL').waitFor()
  },
)
