/*
 * Stakes DOT, lets it earn, takes it back, and follows what happens when the answer to a stake
 * gets lost. The steps are done in the page, while the requests kept by the exchange show how
 * often a move was sent and with what amount. Days pass by a call to the sandbox, and the page is
 * opened anew after it to show their effect.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { press, signIn, signOut } from './account'
import { journey, type Scene } from './journey'
import { confirm } from './money'

const POLKADOT = '/earn/strategies/ESDOT-BONDED'

/**
 * The whole path is compared, and other methods don't count, so what is left are the moves
 * themselves. Two entries would mean a stake sent twice.
 */
const findMoves = ({ requests }: Scene['exchange'], way: 'allocate' | 'deallocate') =>
  requests.filter(({ method, path }) => method === 'POST' && path === `${POLKADOT}/${way}`)

/** Opens what the user has staked already. */
async function openStake(page: Page) {
  await page.goto('/goToBalances')
  await page.getByText('Total rewards').first().click()
  await page.getByText('Bonded, 28 days').click()
}

/**
 * Needs a user who has a stake already, as it sets out from there. It stops at the review and
 * leaves the confirmation to the caller.
 */
async function reviewStake(page: Page, amount: string) {
  await openStake(page)
  await press(page, 'Stake more')
  await press(page, 'I understand')
  await page.getByLabel('Amount in DOT').fill(amount)
  await press(page, 'Review')
}

/** Lets all that earns live through some days. */
const turnOn = (page: Page, days: number) => page.request.post('/sandbox/earn', { data: { days } })

journey('a stake is sent once, earns, and comes back', { user: 'maya' }, async ({ page, exchange }) => {
  await reviewStake(page, '2')
  // Both clicks happen in one call inside the page, with no pause in which the button could be
  // drawn anew. Still, just one request may go out.
  await page.getByRole('button', { name: 'Swipe to confirm' }).evaluate((button: HTMLElement) => {
    button.click()
    button.click()
  })
  await page.getByText('You are staking').waitFor()
  await press(page, 'Done')
  expect(findMoves(exchange, 'allocate').map(({ body }) => body)).toEqual([{ amount: '2' }])

  await turnOn(page, 7)
  await openStake(page)
  // The 2 staked above make 27, so 25 were there before.
  await page.getByText('27.00000000 DOT').last().waitFor()
  await press(page, 'Unstake')
  await press(page, 'Max')
  await press(page, 'Review')
  await page.getByText(/stays locked for 28 days/).waitFor()
  await confirm(page)
  await page.getByText('You are unstaking').waitFor()
  await press(page, 'Done')
  // The page shows 27.00000000, but the request has to carry the amount as plain 27.
  expect(findMoves(exchange, 'deallocate').map(({ body }) => body)).toEqual([{ amount: '27' }])

  // As many days as the review named for the lock, so the amount is free again and shows as
  // received.
  await turnOn(page, 28)
  await page.goto('/goToBalances')
  await page.getByText('Total rewards').first().click()
  await page.getByText('+27.00000000 DOT').waitFor()
})

journey(
  'a stake whose answer got lost is looked for, and shows on the page that is open',
  { user: 'maya', expected: /net::ERR_/ },
  async ({ page, exchange }) => {
    await reviewStake(page, '2')
    // Changed after the review, so the steps before it run at their usual pace. The stake itself
    // reaches the exchange, and just its answer is lost.
    exchange.change({ lag: 5000, lose: [{ path: `${POLKADOT}/allocate`, method: 'POST' }] })
    await confirm(page)
    await page.getByText('We don’t know whether your assets were staked').waitFor()
    // Nothing is pressed in between, so the page must find the stake itself. The match is exact
    // because the sentence awaited before contains the same words and would fit as well.
    await page.getByText('Your assets were staked', { exact: true }).waitFor()
    await press(page, 'Close')
    await page.getByText('27.00000000').last().waitFor()
    expect(findMoves(exchange, 'allocate')).toHaveLength(1)
  },
)

journey(
  'who signs in again after a lost answer is asked before the same is staked once more, and hears what became of it',
  { user: 'maya', expected: /net::ERR_|status of 401/ },
  async ({ page, exchange }) => {
    await reviewStake(page, '2')
    exchange.change({ lag: 8000, lose: [{ path: `${POLKADOT}/allocate`, method: 'POST' }] })
    await confirm(page)
    await page.getByText('We don’t know whether your assets were staked').waitFor()
    // By these it is found.
    await page.route('**/ledgers?*', route => route.abort())
    // The route stays in force through the reload, the sign-out and the new sign-in, so the fate
    // of the first stake remains open until it is lifted.
    await page.goto('/')
    await signOut(page)
    await press(page, 'Sign in')
    await signIn(page, 'maya', 'sunny-market-42!')
    await press(page, 'Skip')

    await reviewStake(page, '2')
    await confirm(page)
    // The second confirmation brings a question first. Choosing to wait must send nothing, which
    // the count of 1 at the end proves.
    await press(page, 'Wait')
    await page.unroute('**/ledgers?*')
    await page.getByText('Your assets were staked', { exact: true }).waitFor()
    expect(findMoves(exchange, 'allocate')).toHaveLength(1)
  },
)
