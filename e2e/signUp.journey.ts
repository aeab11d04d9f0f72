/*
 * Opens new accounts through the sign-up form and checks what lasts through lost answers, reloads,
 * an early sign-in and a link opened in another tab, and that the keyboard alone is enough. The
 * path leads from email and password over the country to a code, which is read from the exchange.
 * Shared helpers do the common steps, and the journeys break in between them. The exchange's own
 * list of accounts tells whether a repeated request has made a second one.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { enter, openSignIn, press, signIn } from './account'
import { expectNoBarriers } from './barriers'
import { journey, type Scene } from './journey'
import {
  choose,
  code,
  email,
  EMAIL,
  introduce,
  openSignUp,
  password,
  PASSWORD,
  readCode,
  readMail,
} from './newAccount'

/**
 * Counts by email, so an account created twice would give 2 where the journey expects 1.
 */
const countAccounts = ({ accounts }: Scene['exchange']) =>
  accounts.filter(account => account.email === EMAIL).length

/** Lets the next request of this kind reach the exchange, and loses its answer. */
const loseAnswer = (page: Page, method: string) =>
  page.route(
    '**/api/internal/account',
    async route => {
      if (route.request().method() !== method) return route.fallback()
      // The exchange has dealt with the request before it is aborted, so the page sees a network
      // error for something that did happen.
      await route.fetch()
      await route.abort()
    },
    { times: 1 },
  )

journey(
  'lost answers cost neither the account nor what was typed',
  // Asked whether the account waits for its code, the exchange refuses a sign-in.
  { expected: /net::ERR_FAILED|status of 40[01]/ },
  async ({ page, exchange }) => {
    await openSignUp(page)
    await introduce(page)
    await choose(page, /^Country/, 'Germany')
    await loseAnswer(page, 'POST')
    await press(page, 'Create account')
    // The account exists by now. The second try has to lead on to the code, and must not end in a
    // complaint or a second account.
    await press(page, 'Try again')
    await code(page).waitFor()
    expect(countAccounts(exchange)).toBe(1)

    await loseAnswer(page, 'PUT')
    // Filling in the code sends it without a press. The exchange gets it although the page hears
    // nothing, so the press on the button below repeats a code that was already brought.
    await code(page).fill(await readCode(exchange))
    await page.getByText('We couldn’t check the code.').waitFor()
    await press(page, 'Activate account')
    await page.getByText('Your account is ready').waitFor()
  },
)

journey(
  'a reload goes on where the user was, without the secrets',
  { refusals: 1 },
  async ({ page, exchange }) => {
    await openSignUp(page)
    await introduce(page)
    await choose(page, /^Country/, 'Germany')
    await page.reload()
    expect(await email(page).inputValue()).toBe(EMAIL)
    await press(page, 'Continue')
    // The email comes back after the reload, but the password must be typed again.
    expect(await password(page).inputValue()).toBe('')
    await password(page).fill(PASSWORD)
    // Moving between the steps keeps the password, in contrast to the reload above.
    await page.goBack()
    await press(page, 'Continue')
    expect(await password(page).inputValue()).toBe(PASSWORD)
    await press(page, 'Continue')
    // The country wasn't chosen again, so its name here shows that it was kept.
    await page.getByText('Germany').waitFor()
    await press(page, 'Create account')
    await code(page).waitFor()

    await page.reload()
    // After this reload the page wants the password beside the code, since it no longer has it.
    await password(page).fill(PASSWORD)
    expect(await page.getByLabel('Email or username').inputValue()).toBe(EMAIL)
    await code(page).fill(await readCode(exchange))
    await press(page, 'Activate account')
    await page.getByText('Your account is ready').waitFor()
  },
)

journey(
  'who signs in before the activation needs only the code, and nobody else loses their session to it',
  // Of the sign-in before the activation, and of what a slow page was still asking for when its user signed out.
  { expected: /status of 401/ },
  async ({ page, exchange }) => {
    await openSignUp(page)
    await introduce(page)
    await choose(page, /^Country/, 'Germany')
    await press(page, 'Create account')
    await code(page).waitFor()
    const { path = '' } = await readMail(exchange)
    // Another account signs in here, so the link of the new one is opened within a session that
    // isn't its own.
    await enter({ page, exchange }, 'maya')
    await page.goto(path)
    await page.getByText('You’re signed in').waitFor()
    await press(page, 'Sign out')
    await page.getByLabel('Email or username').waitFor()

    await page.goto('/')
    await openSignIn(page)
    await signIn(page, EMAIL, PASSWORD)
    // The sign-in leads straight to the code. Neither the password nor a button is needed after
    // it.
    await code(page).fill(await readCode(exchange))
    await page.getByText('Your account is ready').waitFor()
  },
)

journey(
  'the page that asks for the code makes way once a link has brought it',
  async ({ page, exchange }) => {
    await openSignUp(page)
    await introduce(page)
    await choose(page, /^Country/, 'Germany')
    await press(page, 'Create account')
    await code(page).waitFor()
    const { path = '' } = await readMail(exchange)
    // A page of the same context shares cookies and storage with the first, like a second tab of
    // one browser.
    const fromMail = await page.context().newPage()
    await fromMail.goto(path)
    // Another tab may be another person's.
    await fromMail.getByLabel('Email or username').fill(EMAIL)
    await password(fromMail).fill(PASSWORD)
    await press(fromMail, 'Activate account')
    await fromMail.getByText('Your account is ready').waitFor()
    // Nothing was done in the first tab since the link was opened, so it has to learn of the
    // activation by itself.
    await page.getByText('Verify your identity').waitFor()
  },
)

/** Goes on with the Tab key to what has this name. */
async function tabTo(page: Page, name: RegExp) {
  // The limit of 60 steps turns a target that can't be reached into an error instead of an endless
  // walk.
  for (let steps = 0; steps < 60; steps++) {
    await page.keyboard.press('Tab')
    // The label goes before the text, as it does when read out. The text includes that of the
    // children, so a pattern such as ^Germany$ fits just where nothing else stands in the element.
    const focused = await page.evaluate(
      () => document.activeElement?.getAttribute('aria-label') ?? document.activeElement?.textContent ?? '',
    )
    if (name.test(focused)) return
  }
  throw new Error(`The Tab key doesn’t lead to ${name}`)
}

journey('an account can be opened with the keyboard alone, and read out', async ({ page, exchange }) => {
  const { keyboard } = page
  await openSignUp(page)
  await page.waitForTimeout(500)
  await expectNoBarriers(page)
  // No field was clicked or tabbed to, so the form must have put the focus into the email field.
  await keyboard.type('olga')
  // The name typed above becomes a whole address by choosing one of the offered endings.
  await tabTo(page, /^@proton.me$/)
  await keyboard.press('Enter')
  await tabTo(page, /^Continue$/)
  await keyboard.press('Enter')
  await password(page).waitFor()
  await page.waitForTimeout(500)
  // The focus has to be in the password field by now, as typing goes to wherever it is.
  await keyboard.type(PASSWORD)
  await expectNoBarriers(page)
  await keyboard.press('Enter')
  await page.getByText('Where do you live?').waitFor()
  await expectNoBarriers(page)
  await tabTo(page, /^Country/)
  await keyboard.press('Enter')
  await page.getByPlaceholder('Search').waitFor()
  await expectNoBarriers(page)
  await tabTo(page, /^Search$/)
  await keyboard.type('germany')
  await tabTo(page, /^Germany$/)
  await keyboard.press('Enter')
  await tabTo(page, /^Create account$/)
  await keyboard.press('Enter')
  await code(page).waitFor()
  await page.waitForTimeout(500)
  await expectNoBarriers(page)
  // Here, too, the field must have the focus already, and the full code is sent without Enter.
  await keyboard.type(await readCode(exchange))
  await page.getByText('Your account is ready').waitFor()
  await expectNoBarriers(page)
})
