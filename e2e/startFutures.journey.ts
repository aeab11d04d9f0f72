/*
 * Opens a futures account through the app and changes the leverage of a futures position, checking
 * both what the user reads and what the exchange is sent. The leverage journeys start from
 * openIsolatedPosition, which sets a leverage by a direct request and then goes through
 * openPosition to the edit panel. From there they drive the slider by keyboard and watch the apply
 * button, whose disabled state tells whether a change is possible or still pending.
 */
import type { Page } from 'playwright-core'
import { expect, vi } from 'vitest'
import { press } from './account'
import { journey } from './journey'

const TERMS = '/derivatives/api/v4/terms-and-conditions/sgb_terms_and_conditions'
const LEVERAGE = '/derivatives/api/v4/leveragepreferences'

journey(
  'who has no futures account opens one, and is led on to fund it',
  { user: 'noah' },
  async ({ page }) => {
    await page.goto('/goToFutures')
    await press(page, 'Continue')
    await page.getByRole('checkbox').click()
    // The wait is set up before the press, since an answer that came before anybody listened would
    // be missed. It also demands success, so a refused acceptance of the terms would end in a
    // timeout.
    const accepted = page.waitForResponse(response => response.url().endsWith(TERMS) && response.ok())
    await press(page, 'Continue')
    await accepted
    await page.getByText('Fund your futures wallet').waitFor()
    // The introduction has served its end.
    await page.getByText('Trade crypto futures').waitFor({ state: 'detached' })
    await press(page, 'Transfer')
    await page.getByText('Fund your futures wallet').waitFor({ state: 'detached' })
    await page.goBack()
    await page.getByLabel('Go to Markets').waitFor()
  },
)

const openPosition = async (page: Page) => {
  await page.goto('/goToTrades')
  await page.getByText('Positions (5)').click()
  // Texts that are hidden may match as well, so only visible ones count, and the first of them is
  // taken.
  const position = page.getByText('Perp', { exact: true }).filter({ visible: true }).first()
  // The pointer stays down for 800 ms, which makes this a long press. The menu with the edit entry
  // is expected after it.
  await position.click({ delay: 800 })
  await page.getByText('Edit position').click()
}

/** Opens the panel of a position that has a margin of its own. */
const openIsolatedPosition = async (page: Page) => {
  await page.goto('/goToTrades')
  await page.getByText('Positions (5)').waitFor()
  // The request is sent from within the page, so it goes to the page's own origin with its
  // cookies. It must come before openPosition, which loads the app anew and so shows a position
  // that already has the limit of 10.
  await page.evaluate(path => fetch(`${path}?symbol=PF_XBTUSD&maxLeverage=10`, { method: 'PUT' }), LEVERAGE)

  await openPosition(page)
}

journey(
  'the leverage of an isolated position changes only to one that its margin allows',
  { user: 'maya' },
  async ({ page }) => {
    await openIsolatedPosition(page)
    const slider = page.getByRole('slider', { name: 'Leverage limit' })
    const apply = page.getByRole('button', { name: 'Apply changes' })
    await slider.press('Home')
    await page.getByText('Your available margin doesn’t cover this leverage.').waitFor()
    expect(await apply.isDisabled()).toBe(true)
    await slider.press('End')
    // The method is checked too, so that a mere reading of the preferences under the same path
    // can't be taken for the change.
    const request = page.waitForRequest(sent => sent.method() === 'PUT' && sent.url().includes(LEVERAGE))
    await apply.click()
    expect((await request).url()).toContain('maxLeverage=50')
    await apply.waitFor({ state: 'detached' })
  },
)

journey(
  'a lost answer to a change of leverage is told as such, and the leverage that holds is shown',
  { user: 'maya', expected: /net::ERR_/ },
  async ({ page, exchange }) => {
    await openIsolatedPosition(page)
    await page.getByRole('slider', { name: 'Leverage limit' }).press('End')
    // Set only now, because openIsolatedPosition sends a PUT to the same path, and its answer
    // would be lost as well.
    exchange.change({ lose: [{ method: 'PUT', path: LEVERAGE }] })
    const apply = page.getByRole('button', { name: 'Apply changes' })
    await apply.click()
    await page.getByText('No answer from the exchange').waitFor()
    // The exchange has made the change, so that there is nothing left to apply.
    await vi.waitFor(async () => expect(await apply.isDisabled()).toBe(true), 10_000)
  },
)
