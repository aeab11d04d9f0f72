import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { enterCode, press } from './account'
import { expectNoBarriers } from './barriers'
import { journey } from './journey'
import { closePanel, openAsset } from './money'

async function openDeposit(page: Page, coin: string) {
  await openAsset(page, coin)
  await page.getByRole('button', { name: 'Deposit' }).last().click()
}

const SOLANA = /^[1-9A-Z]{44}$/i
const TRON = /^T[1-9A-Z]{33}$/i

/** As the panel with the address in full says it. */
async function readAddress(page: Page) {
  await page.getByTestId('depositMoreOptions').click()
  await page.getByText('View full address').click()
  const card = page.getByRole('dialog').getByRole('button').first()
  const address = await card.getAttribute('aria-label')
  await closePanel(page)
  await card.waitFor({ state: 'detached' })
  return address ?? ''
}

const choose = async (page: Page, option: string) => {
  await page.getByTestId('depositMoreOptions').click()
  await page.getByText(option, { exact: true }).click()
}

journey(
  'a coin goes to an address of the network that was confirmed last, and from there to the history',
  { user: 'maya' },
  async ({ page, exchange }) => {
    await openDeposit(page, 'Tether USD')
    await page.getByText('Tron', { exact: true }).last().click()
    await page.getByText('Only deposit USDT from the Tron network.').waitFor()
    await press(page, 'I understand')
    await page.getByTestId('depositMoreOptions').waitFor()
    await expectNoBarriers(page)
    const first = await readAddress(page)
    expect(first).toMatch(TRON)

    // Who leaves the instructions keeps the old network, and who confirms them gets the new one.
    const pickSolana = async () => {
      await page.getByRole('button', { name: 'Network, Tron' }).click()
      const panel = page.getByRole('dialog')
      await panel.getByText('Solana', { exact: true }).click()
      await panel.getByText('Only deposit USDT from the Solana network.').waitFor()
      expect(await page.getByText(first).count()).toBe(0)
    }
    await pickSolana()
    await closePanel(page)
    expect(await readAddress(page)).toBe(first)
    await pickSolana()
    await press(page, 'I understand')
    await page.getByRole('button', { name: 'Network, Solana' }).waitFor()
    const second = await readAddress(page)
    expect(second).toMatch(SOLANA)

    // A new address shows even to who has picked an older one.
    await choose(page, 'Get a new address')
    await page.getByText('Getting your address').waitFor({ state: 'detached' })
    const third = await readAddress(page)
    await choose(page, 'View all addresses')
    await page.getByRole('button', { name: second }).click()
    expect(await readAddress(page)).toBe(second)
    await choose(page, 'Get a new address')
    await page.getByText('Getting your address').waitFor({ state: 'detached' })
    expect([first, second, third]).not.toContain(await readAddress(page))

    await press(page, 'Copy address')
    await page.getByRole('button', { name: 'Address copied' }).waitFor()
    await press(page, 'Share')
    await page.getByText('Copied', { exact: true }).waitFor()
    const created = exchange.requests.filter(
      ({ path, method }) => method === 'POST' && path === '/deposits/addresses',
    )
    expect(created.map(({ body }) => (body as { method: string }).method)).toEqual([
      'Tether USD (Tron)',
      ...Array(3).fill('Tether USD (Solana)'),
    ])

    const data = { user: 'maya', asset: 'USDT', method: 'Tether USD (Solana)', amount: '25' }
    await page.request.post(`${exchange.url}/sandbox/deposits`, { data })
    await press(page, 'View history')
    await page.getByText('+25.00000000 USDT').last().waitFor()
  },
)

journey(
  'an address is made with a second factor, and comes with the tag without which a deposit is lost',
  { user: 'noah', expected: /status of 40\d/ },
  async ({ page, exchange }) => {
    await page.goto('/goToFunding/deposit')
    await page.getByText('Ripple', { exact: true }).click()
    await press(page, 'I understand')
    await enterCode(page, '000000')
    await page.getByText(/code .*(wrong|right|correct)/i).waitFor()
    await enterCode(page, exchange.codeOf('noah'))
    await press(page, 'Copy tag')
    await page.getByRole('button', { name: 'Tag copied' }).waitFor()
    await expectNoBarriers(page)
  },
)

journey(
  'whoever can’t get an address hears why, and tries again',
  { user: 'maya', expected: /status of 40\d/ },
  async ({ page, exchange }) => {
    const path = '/deposits/addresses'
    exchange.change({
      outages: ['Solana'],
      refuse: [{ method: 'POST', path, error: 'General:Temporary lockout' }],
    })
    await openDeposit(page, 'Solana')
    await press(page, 'I understand')
    await page.getByText('Something went wrong').waitFor()
    await expectNoBarriers(page)
    await press(page, 'Try again')
    await page.getByRole('button', { name: 'Copy address' }).waitFor()
    await page.getByText('Deposits may be late').waitFor()
  },
)
