/*
 * Checks what people meet who have to prove something before they may go on: a deposit without
 * verification, a conversion to a business account, a certification of investors and a link into
 * the verification. Users without any personal details come from enterAsStranger, which adds an
 * account to the exchange of the scene. Where an answer is lost, countSent tells from the recorded
 * requests whether the app sent the same thing twice.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { enter, press } from './account'
import { expectNoBarriers } from './barriers'
import { journey, type Scene } from './journey'
import { createStranger } from './stranger'

const enterAsStranger = (scene: Scene) => {
  const stranger = createStranger()
  // The account has to be known to the exchange before enter signs in with its name.
  scene.exchange.accounts.push(stranger)
  return enter(scene, stranger.username)
}

const chooseDeposit = async (page: Page, asset: string) => {
  await page.goto('/goToFunding/deposit')
  await page.getByText(asset, { exact: true }).last().click()
}

/**
 * The path must match as a whole, and a request whose answer got lost is counted too.
 */
const countSent = ({ requests }: Scene['exchange'], path: string) =>
  requests.filter(it => it.method === 'POST' && it.path === path).length

const CONVERSION = '/account/profile/convert-to-corporate'
const DECLARATION = '/account/declaration'

journey(
  'who isn’t verified is told so before a deposit, led on, and opens a business account once though its answer gets lost',
  { expected: /net::ERR_/ },
  async scene => {
    const { page, exchange } = scene
    await enterAsStranger(scene)
    await chooseDeposit(page, 'Euro')
    await page.getByText('Verify to deposit money').waitFor()
    await expectNoBarriers(page)
    // Putting it off leads back to the list of assets, where the next one is chosen without
    // loading the page again.
    await press(page, 'Verify later')
    await page.getByText('Solana', { exact: true }).last().click()
    await page.getByText('Verify to deposit crypto').waitFor()
    await press(page, 'Verify now')

    await page.getByRole('link', { name: 'Verify as a business' }).click()
    await page.getByText('Open a business account?').waitFor()
    await expectNoBarriers(page)
    // The exchange receives the request but its answer never arrives, so the app can't tell from
    // it whether the account was converted.
    exchange.change({ lose: [{ method: 'POST', path: CONVERSION }] })
    // Awaited from before the press, which opens the site in a window of its own.
    const site = page.waitForEvent('popup')
    await press(page, 'Continue')
    expect((await site).url()).toMatch(/\/u\/verify\?utm_source=trade-app&tier=zim$/)
    // One request means that the app went on without asking for the conversion a second time.
    expect(countSent(exchange, CONVERSION)).toBe(1)
    await page.getByPlaceholder('Search by name or code').waitFor()
  },
)

journey(
  'a Canadian learns what he may buy, and certifies once though the answer gets lost',
  { user: 'remy', expected: /net::ERR_/ },
  async ({ page, exchange }) => {
    // The name may be just a part of the label, and the last match is taken. This way the row can
    // later be asked for together with the certification that it shows.
    const row = (name: string) => page.getByRole('button', { name }).last()
    await page.getByLabel('Go to Account').click()
    await row('remy').click()
    await row('Client certification').click()
    await page.getByRole('radio', { name: 'Accredited investor' }).click()
    await expectNoBarriers(page)
    await press(page, 'Submit')
    await page.getByText('without a yearly limit').waitFor()
    // Cancelling returns to the choice, so another kind of investor can be picked and its own
    // limit read.
    await press(page, 'Cancel')
    await page.getByRole('radio', { name: 'Eligible investor' }).click()
    await press(page, 'Submit')
    await page.getByText('100,000 CAD').waitFor()
    await expectNoBarriers(page)

    exchange.change({ lose: [{ method: 'POST', path: DECLARATION }] })
    await press(page, 'Confirm')
    await page.getByText('We couldn’t certify you').waitFor()
    // The declaration had reached the exchange in spite of the lost answer. Trying again must
    // therefore find the user certified, as the next row shows, and not send it anew.
    await press(page, 'Try again')
    await row('Client certification Eligible investor').click()
    await page.getByText('Has your situation changed?').waitFor()
    await expectNoBarriers(page)
    expect(countSent(exchange, DECLARATION)).toBe(1)
  },
)

journey(
  'a link leads to the next step of the verification as soon as that can be loaded',
  { expected: /status of 500/ },
  async scene => {
    const { page } = scene
    await enterAsStranger(scene)
    // The page's requests for the profile are answered here with an error and don't reach the
    // exchange until the route is removed.
    await page.route('**/account/profile', route => route.fulfill({ status: 500, body: '' }))
    await page.goto('/zim-mobile-verify')
    await page.getByText('We couldn’t load this.').waitFor()
    await expectNoBarriers(page)
    await page.unroute('**/account/profile')
    await press(page, 'Try again')
    await page.getByLabel('Phone number', { exact: true }).waitFor()
    // The link was opened directly, and yet going back has to lead into the app, to its markets.
    await page.goBack()
    await page.getByLabel('Go to Markets').waitFor()
  },
)
