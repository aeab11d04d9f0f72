import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { enterCode, press } from './account'
import { expectNoBarriers } from './barriers'
import { journey, type Scene } from './journey'
import { closePanel, confirm, entriesOf, expectNoWayBack, openAsset, openHistory, receive } from './money'

const DEPOSITS = '/deposits/interac/request'
const WITHDRAWALS = '/withdrawals/interac/request'

const sentTo = ({ requests }: Scene['exchange'], path: string) => requests.filter(it => it.path === path)

const openBalance = (page: Page) => openAsset(page, 'Canadian Dollar')

/** Somebody has sent Canadian dollars before. */
async function fund(scene: Scene, user: string) {
  await receive(scene, { user, asset: 'CAD', amount: '500' }, 'Canadian Dollar')
  await openBalance(scene.page)
}

async function review(page: Page, amount: string) {
  await page.getByLabel('Amount in CAD').fill(amount)
  await press(page, 'Review')
  await page.getByText('Account holder').waitFor()
}

journey(
  'Canadian dollars come by Interac, for the fee that was shown',
  { user: 'remy', expected: /status of 400/ },
  async scene => {
    const { page, exchange } = scene
    await fund(scene, 'remy')
    await press(page, 'Deposit')
    await page.getByLabel('Canadian Dollar amount').fill('100')
    await press(page, 'Next')
    await page.getByText('Interac e-Transfer').last().click()
    await page.getByText('Usually within 30 minutes').waitFor()
    await expectNoBarriers(page)
    await page.getByText('Limit for one deposit').click()
    await page.getByText('Limit for a month').waitFor()
    await closePanel(page)
    await page.getByLabel('Amount in CAD').fill('5')
    await page.getByText(/20/).last().waitFor()
    await review(page, '100')
    await expectNoBarriers(page)

    const error = 'Funding:Invalid phone number'
    exchange.change({ refuse: [{ method: 'POST', path: DEPOSITS, error }] })
    await confirm(page)
    await page.getByText('Your phone number is invalid. Please contact support.').waitFor()
    await press(page, 'OK')
    await confirm(page)
    await page.getByText(/^Interac has sent an email to remy@example.com/).waitFor()
    await expectNoBarriers(page)
    const sent = sentTo(exchange, DEPOSITS)
    expect(sent).toHaveLength(2)
    expect(sent.at(-1)?.body).toEqual({ asset: 'CAD', amount: '100', method: 'Interac E-Transfer' })

    await expectNoWayBack(page)
    await openHistory(page)
    await entriesOf(page, /^\+\$98\.50/)
      .first()
      .waitFor()
  },
)

journey(
  'Canadian dollars leave by Interac with a code, and a lost answer is no failure',
  { user: 'noah', expected: /net::ERR_|status of 40\d/ },
  async scene => {
    const { page, exchange } = scene
    await fund(scene, 'noah')
    const open = async () => {
      await press(page, 'Withdraw')
      await page.getByText('Interac e-Transfer').last().click()
      await page.getByLabel('Amount in CAD').waitFor()
    }
    await open()
    await page.getByLabel('Amount in CAD').fill('600')
    await page.getByText('That’s more than you have available.').waitFor()
    await review(page, '50')
    await confirm(page)
    await enterCode(page, '000000')
    await page.getByText(/code .*(wrong|right|correct)/i).waitFor()
    await enterCode(page, exchange.codeOf('noah'))
    await page.getByText(/Confirm the withdrawal there/).waitFor()
    await page.request.get(exchange.url + exchange.mails.at(-1)?.path)
    await page.getByText(/^You’ll get an email from Interac at noah@example.com/).waitFor()
    expect(sentTo(exchange, WITHDRAWALS)).toHaveLength(2)
    await press(page, 'Done')
    await page.getByText('In spot').waitFor()

    await open()
    await review(page, '60')
    exchange.change({ lose: [{ method: 'POST', path: WITHDRAWALS }] })
    await confirm(page)
    await enterCode(page, exchange.codeOf('noah'))
    await page.getByText('Your withdrawal has started').waitFor()
    await page.getByRole('button', { name: 'Swipe to confirm' }).waitFor({ state: 'detached' })
    await press(page, 'Go to history')
    await entriesOf(page, /^-\$60\.00/)
      .first()
      .waitFor()
    expect(sentTo(exchange, WITHDRAWALS)).toHaveLength(3)
  },
)
