/*
 * Leads new users through the verification, from their country to the verdict, and compares the
 * answers that the exchange received with what was typed. The first journey also gathers secrets
 * along the way and ends by looking for them where they don't belong; the second loses a request
 * and has to give the full number after four digits weren't enough. Both install the page's clock
 * before the account is opened, while the exchange keeps its own time.
 */
import { expect } from 'vitest'
import { press } from './account'
import { expectNoBarriers } from './barriers'
import { journey, type Scene } from './journey'
import { confirm } from './money'
import { EMAIL, openAccount, street, tellWhoYouAre } from './newAccount'
import { watchSecrets } from './watchSecrets'

/**
 * Each PUT of the profile in the order received, so that the last one is the latest answer.
 */
const findAnswers = ({ requests }: Scene['exchange']) =>
  requests.filter(({ method, path }) => method === 'PUT' && path === '/account/profile')

journey(
  'a new user tells who they are, is verified, gets money and trades, and nobody else learns who they are',
  async ({ page, exchange }) => {
    // Listening starts before the account is opened, since secrets sent earlier would not be known
    // to findLeaks.
    const watch = watchSecrets(page)
    await page.clock.install()
    await openAccount({ page, exchange }, 'United States', 'California')
    const data = { user: EMAIL, asset: 'USD', amount: '5000' }
    // The money is booked at the exchange directly, by the email of the new user, and pays for the
    // order at the end.
    expect((await page.request.post(`${exchange.url}/sandbox/deposits`, { data })).ok()).toBe(true)
    await press(page, 'Verify now')
    await tellWhoYouAre(page)

    // The choice of another country leaves nothing behind on the way back.
    await page.getByRole('button', { name: 'Edit country' }).click()
    await page.getByText('Where do you live?').waitFor()
    await press(page, 'Continue')
    await page.getByText('Which state do you live in?').waitFor()
    await press(page, 'Continue')
    await page.getByText('Which state do you live in?').waitFor({ state: 'detached' })
    // One step back must lead from the address to the birthday, with the questions about country
    // and state gone.
    await page.goBack()
    await page.getByText('When were you born?').waitFor()
    await press(page, 'Continue')

    await street(page).pressSequentially('Elm Street 12')
    await page.getByRole('option', { name: 'Elm Street 12, Riverside' }).waitFor()
    for (const key of ['ArrowDown', 'ArrowDown', 'Enter']) await page.keyboard.press(key)
    await page.getByText('California').waitFor()
    // The city is filled in some time after the choice of a street, so its value is polled.
    await expect.poll(() => page.getByLabel('City').inputValue(), { timeout: 10_000 }).toBe('Riverside')
    await expectNoBarriers(page)
    await press(page, 'Continue')
    await page.getByLabel('SSN or ITIN').fill('1234')
    await press(page, 'Continue')
    await page.getByRole('checkbox', { name: 'Finance' }).click()
    await press(page, 'Continue')
    await page.getByText('We’re verifying you').waitFor()
    // Exactly two are expected: country and state from the opening of the account, then the rest
    // in one go. The state is the number 5 in the first and the text '5' in the second.
    expect(findAnswers(exchange).map(({ body }) => body)).toEqual([
      { country: 'US', province: 5 },
      expect.objectContaining({
        phone: '+1 5550123456',
        dob: '1991-04-02',
        partial_govtid: '1234',
        occupation: 10,
        province: '5',
      }),
    ])
    // The exchange takes some seconds, and who loads the page anew afterwards hears how it went.
    await page.waitForTimeout(7000)
    await page.reload()
    await page.getByText('You’re verified').waitFor()

    await page.getByLabel('Close').last().click()
    await page.getByText('Make your first trade', { exact: true }).click()
    await page.getByLabel('Price in USD').fill('50000')
    await page.getByLabel('BTC amount').fill('0.01')
    await press(page, 'Buy BTC')
    await confirm(page)
    await page.getByText('Order placed').waitFor()
    // It throws if no secret was seen at all, so an empty list means that there was something to
    // look for.
    expect(await watch.findLeaks()).toEqual([])
  },
)

journey(
  'who can’t be verified by four digits gives all of them, and a lost connection costs nothing that was typed',
  { expected: /net::ERR_/ },
  async ({ page, exchange }) => {
    await page.clock.install()
    await openAccount({ page, exchange }, 'United States', 'California')
    await press(page, 'Verify now')
    await tellWhoYouAre(page)
    await street(page).fill('Elm Street 12')
    await page.getByLabel('City').fill('Riverside')
    await page.goBack()
    await press(page, 'Continue')
    // The address was typed but not yet sent when the user went back, and must still be there.
    expect(await street(page).inputValue()).toBe('Elm Street 12')
    await page.getByLabel('ZIP code').fill('90210')
    await press(page, 'Continue')
    await page.getByLabel('SSN or ITIN').fill('0000')
    await press(page, 'Continue')
    await page.getByRole('checkbox', { name: 'Finance' }).click()

    exchange.change({ lose: [{ method: 'PUT', path: '/account/profile' }] })
    await press(page, 'Continue')
    await page.getByText('We couldn’t save this.').waitFor()
    // The loss lasts until it is taken back. Only then can the same press succeed.
    exchange.change({ lose: [] })
    await press(page, 'Continue')
    await page.getByText('We’re verifying you').waitFor()
    await page.waitForTimeout(7000)
    // The exchange needs real seconds, which the wait before gives it. This moves only the page's
    // clock, so that timers of the app that are due within 31 seconds run at once.
    await page.clock.fastForward(31_000)
    await press(page, 'Enter the number')
    // The four digits given before aren't carried over into the field for the full number.
    expect(await page.getByLabel('SSN or ITIN').inputValue()).toBe('')
    await page.getByLabel('SSN or ITIN').fill('123456789')
    await press(page, 'Continue')
    // The name comes along with the number, so the details given earlier are sent again. The nine
    // digits typed arrive in groups, as 123-45-6789.
    await expect
      .poll(() => findAnswers(exchange).at(-1)?.body)
      .toMatchObject({ first_name: 'Olga', ssn: '123-45-6789' })
  },
)
