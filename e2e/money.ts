import type { Page } from 'playwright-core'
import { expect, vi } from 'vitest'
import { press } from './account'
import type { Scene } from './journey'

// What journeys have in common that end with money on its way.

/** Swipes as a keyboard does it, once the order has been checked. */
export const confirm = (page: Page) =>
  page.getByRole('button', { name: 'Swipe to confirm', disabled: false }).press('Enter')

/** A panel hears the keys once it has the focus. */
export async function closePanel(page: Page) {
  await page.locator('[role=dialog]:focus-within').waitFor()
  await page.keyboard.press('Escape')
}

/** Nobody gets back into a finished review, and sends the money again: one that comes back closes itself. */
export async function expectNoWayBack(page: Page) {
  await page.goBack()
  await page.goForward()
  const button = page.getByRole('button', { name: /^Confirm$|Swipe to confirm/ })
  await vi.waitFor(async () => expect(await button.count()).toBe(0), { timeout: 5000 })
}

export async function openHistory(page: Page) {
  await page.goto('/goToBalances')
  await page
    .getByRole('button', { name: /history/i })
    .first()
    .click()
}

/** The entries of the open history with the amount, which the pages behind it can show by chance. */
export const entriesOf = (page: Page, amount: RegExp) => page.getByText(amount).filter({ visible: true })

/**
 * Opens what the user owns of a coin or currency. Its row moves down until the whole page has arrived, and a press meanwhile
 * can miss it.
 */
export async function openAsset(page: Page, name: string) {
  await page.goto('/goToBalances', { waitUntil: 'networkidle' })
  const press = async () => {
    await page.getByText(name, { exact: true }).last().click()
    await page.getByText('In spot').waitFor({ timeout: 10_000 })
  }
  await press().catch(press)
}

/** Somebody sends money, which counts once it has arrived. */
export async function receive(
  { page, exchange }: Scene,
  deposit: { user: string; asset: string; amount: string },
  name: string,
) {
  await page.request.post(`${exchange.url}/sandbox/deposits`, { data: deposit })
  await vi.waitFor(async () => {
    await page.goto('/goToBalances')
    await page.getByText(name, { exact: true }).waitFor({ timeout: 10_000 })
  }, 40_000)
}

/** Fills in a new bank account for euros, from the list of those that are saved. */
export async function fillInBankAccount(page: Page, name = 'Home', iban = 'DE89 3704 0044 0532 0130 00') {
  await press(page, 'Add bank account')
  await page.getByText('Bank account', { exact: true }).last().click()
  await press(page, 'I understand')
  await page.getByLabel('Description').last().fill(name)
  await page.getByLabel('IBAN').last().fill(iban)
  await page.getByLabel('BIC').last().fill('COBADEFF')
}

/** Goes from the user's balances to the bank details for a deposit of the currency. */
export async function openBankDetails(page: Page, currency: string) {
  await openAsset(page, currency)
  await page.getByRole('button', { name: 'Deposit' }).last().click()
  await page.getByLabel(`${currency} amount`).fill('100')
  await press(page, 'Next')
  await page.getByText('Bank transfer', { exact: true }).last().click()
  await press(page, 'I understand')
  await page.getByText('My own account').click()
}

export const findOrders = ({ requests }: Scene['exchange']) =>
  requests.filter(({ method, path }) => method === 'POST' && path === '/orders')

/** Fills the ticket with an order that waits in the book, and goes on to its review. */
export async function reviewOrder(
  page: Page,
  [asset, quote]: [string, string],
  [amount, price]: [string, string],
) {
  await page.goto(`/goToPair/${asset}/${quote}`)
  await press(page, 'Buy')
  await page.getByLabel(`Price in ${quote}`).fill(price)
  await page.getByLabel(`${asset} amount`).fill(amount)
  await press(page, `Buy ${asset}`)
  await page.getByText('Limit buy').waitFor()
}
