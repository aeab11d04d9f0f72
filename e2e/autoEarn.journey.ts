import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { press } from './account'
import { journey, type Scene } from './journey'

const getChanges = ({ requests }: Scene['exchange']) =>
  requests
    .filter(({ method, path }) => method === 'POST' && path === '/earn/auto/set')
    .map(({ body }) => (body as { yield_source: string[] }).yield_source)

async function openSettings(page: Page) {
  await page.goto('/goToAccount')
  await page.getByText('m•••@example.com').click()
  await page.getByText('Auto earn').click()
  await page.getByRole('switch', { name: 'Staking rewards' }).waitFor()
}

async function pause(page: Page, rewards: string) {
  await page.getByRole('switch', { name: rewards }).click()
  await press(page, 'Yes, pause')
}

journey(
  'assets earn by themselves until the user pauses that, whatever another tab shows',
  { user: 'maya' },
  async ({ page, exchange }) => {
    await page.goto('/goToBalances/spot')
    await page.getByRole('button', { name: /^Earn up to/ }).click()
    await page.getByText('What can earn').waitFor()
    await press(page, 'Close')
    await press(page, 'Start earning now')
    await page.getByText('Leave without earning?').waitFor({ state: 'hidden' })
    await press(page, 'Get started')
    await press(page, 'Agree and turn on')
    await page.getByText('Auto earn is on').waitFor()
    await press(page, 'Done')
    // The next payout is known once the exchange has carried out the change.
    await page.getByText(/^In \d days$/).waitFor()

    await page.request.post('/sandbox/earn', { data: { days: 7 } })
    await openSettings(page)
    const other = await page.context().newPage()
    await openSettings(other)
    // The exchange still lists both when the second one is paused, and this tab shows them as on.
    exchange.change({ lag: 4000 })
    await pause(other, 'Staking rewards')
    await pause(page, 'Opt-in rewards')
    await page.getByRole('switch', { name: 'Opt-in rewards', checked: false, disabled: false }).waitFor()
    await other.getByRole('switch', { name: 'Staking rewards', checked: false, disabled: false }).waitFor()
    expect(getChanges(exchange)).toEqual([['staking', 'opt_in_rewards'], ['opt_in_rewards'], []])
    await other.close()
  },
)
