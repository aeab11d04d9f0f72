/*
 * Leads from the balances or a link to a deposit or a withdrawal, and through what may stand in
 * between: instructions, an amount, a warning, a pending verification or missing prices. Where a
 * journey needs a special state, it changes the answers to the page beforehand, mostly by one
 * field of the real answer. A bank transfer is played by a call to the sandbox, as nothing done in
 * the page can make money arrive.
 */
import type { Page } from 'playwright-core'
import { expect, vi } from 'vitest'
import { press } from './account'
import { expectNoBarriers } from './barriers'
import { journey } from './journey'

const search = (page: Page) => page.getByPlaceholder('Search by name or code')

/** The first names in the list of assets. */
const readNames = async (page: Page) => {
  // The pattern takes whole texts, so a longer name that merely begins with Bitcoin isn't counted.
  const names = await page.getByText(/^(Euro|Tether USD|USD Coin|Bitcoin|Ethereum)$/).allInnerTexts()
  // Matches come in document order, and the last five are kept: of seven, the first two fall away.
  // The comparison thus checks the order of the list, too.
  return names.slice(-5)
}

/**
 * Waits for a heading of the list, so that callers can search or read names right away.
 */
async function openList(page: Page, way: 'Deposit' | 'Withdraw') {
  await page.goto('/goToBalances')
  await press(page, way)
  await page.getByText('In spot', { exact: true }).waitFor()
}

journey(
  'money from a bank is sent by instructions that begin with a search, and shows in the history',
  { user: 'maya' },
  async ({ page, exchange }) => {
    await openList(page, 'Deposit')
    expect(await readNames(page)).toEqual(['Euro', 'Tether USD', 'USD Coin', 'Bitcoin', 'Ethereum'])
    await expectNoBarriers(page)
    // A search that finds nothing must still offer a way to clear it.
    await search(page).fill('qqqq')
    await press(page, 'Clear search')
    await search(page).fill('swis')
    await page.getByText('Swiss Franc', { exact: true }).click()

    await page.getByText('How to deposit by bank transfer').waitFor()
    await expectNoBarriers(page)
    await press(page, 'I understand')
    await page.getByText('Maya Lindner').first().waitFor()
    await expectNoBarriers(page)
    await page.getByText('A joint account').click()
    await page.getByText(/^LI21/).waitFor()
    await press(page, 'I made a deposit')
    await page.getByText('Thank you').waitFor()

    // The browser's way back leads out of what is over.
    await page.goBack()
    await page.getByLabel('Go to Balances').waitFor()
    // The count doesn't wait, so it comes after the tab is visible and the instructions should be
    // gone.
    expect(await page.getByText(/^LI21/).count()).toBe(0)

    // The amount is sent as 250 and has to appear in the history as a gain of 250.00 CHF.
    const data = { user: 'maya', asset: 'CHF', amount: '250' }
    expect((await page.request.post(`${exchange.url}/sandbox/deposits`, { data })).ok()).toBe(true)
    await page
      .getByRole('button', { name: /history/i })
      .first()
      .click()
    await page.getByText(/^\+.*250\.00 CHF$/).waitFor()
  },
)

journey(
  'an amount that was typed once, with a comma, is carried on to the service that brings it',
  { user: 'remy' },
  async ({ page, exchange }) => {
    await openList(page, 'Deposit')
    await search(page).fill('cad')
    await page.getByText('Canadian Dollar', { exact: true }).last().click()
    const field = page.getByLabel('Canadian Dollar amount')
    await field.waitFor()
    // An empty amount must not lead on.
    expect(await page.getByRole('button', { name: 'Next' }).isDisabled()).toBe(true)
    await field.focus()
    // The text goes in as a whole and without key events, so the field has to cope with the comma
    // from the input alone.
    await page.keyboard.insertText('62,5')
    await expectNoBarriers(page)
    await press(page, 'Next')
    await page.getByText('Interac e-Transfer', { exact: true }).click()
    // The comma has to arrive as a point: 62.5 and 62.50 both pass, while 625 would not. The field
    // may be filled a little later, hence the repeated look.
    await vi.waitFor(
      async () => expect(await page.getByRole('textbox').last().inputValue()).toMatch(/^62\.50?$/),
      10_000,
    )
    // Carrying the amount over must not yet ask the exchange for a deposit.
    expect(exchange.requests.filter(({ path }) => path.startsWith('/deposits/interac'))).toEqual([])
  },
)

journey(
  'who protects withdrawals by nothing is told so before the choice of an address',
  { user: 'maya' },
  async ({ page }) => {
    // Has to stand before the list opens, so that the page reads its flags with this one switched
    // on.
    await page.route('**/sandbox/flags', async route => {
      const { main, ...others } = await (await route.fetch()).json()
      const flags = { ...main, ENABLE_REQUEST_SIGN_IN_TFA_ON_WITHDRAW: true }
      await route.fulfill({ json: { ...others, main: flags } })
    })
    await openList(page, 'Withdraw')
    await page.getByText('Solana', { exact: true }).last().click()
    await page.getByText('Protect your withdrawals').waitFor()
    await press(page, 'I understand')
    // That this button can be pressed shows that the warning leads on and doesn't block the way.
    await press(page, 'Add address')
  },
)

// All documents are accepted, so nothing is left to do but wait.
journey(
  'who is still being verified hears so before they can deposit',
  { user: 'maya' },
  async ({ page }) => {
    // The profile stays the real one but for its tier, which alone has to bring up the notice.
    await page.route('**/account/profile', async route => {
      const { result, ...others } = await (await route.fetch()).json()
      await route.fulfill({ json: { ...others, result: { ...result, tier_bucket: 'incomplete' } } })
    })
    await openList(page, 'Deposit')
    await page.getByText('Solana', { exact: true }).last().click()
    await page.getByText('We’re still verifying you').waitFor()
  },
)

journey(
  'without any price of a market, money can still be deposited',
  { user: 'maya', expected: /status of 500/ },
  async ({ page }) => {
    // Set before the first navigation, so no ticker ever reaches the page.
    await page.route('**/markets/tickers?**', route => route.fulfill({ status: 500, body: '' }))
    await page.goto('/goToFunding/deposit')
    await page.getByText('Euro', { exact: true }).last().click()
    // The field for the amount has to appear although nothing can be converted by a market price.
    await page.getByLabel('Euro amount').waitFor()
  },
)
