/*
 * Walks through the second factors of an account: an authenticator app gives way to a security
 * key, a passkey outlives the other factors, and a disconnected device is signed out. In the first
 * two journeys a changed flag picks the screens before the page loads, and virtual authenticators
 * stand in for the hardware. There a watcher also runs from the start, and is asked at the end
 * whether secrets have leaked.
 */
import { Secret, TOTP } from 'otpauth'
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { enterCode, openSignIn, press, signIn } from './account'
import { journey } from './journey'
import { watchSecrets } from './watchSecrets'

/** Which of the two ways to manage second factors the account has. */
const setManagesSeveral = (page: Page, isOn: boolean) =>
  page.route('**/sandbox/flags', async route => {
    // The real flags are fetched and a single one is overwritten, so the rest of them reach the
    // page as they were.
    const { main, ...others } = await (await route.fetch()).json()
    await route.fulfill({ json: { ...others, main: { ...main, ponytaMeowthScyther: isOn } } })
  })

/** Browsers keep passkeys for names alone, and not for addresses. */
const toNamed = (url: string) => url.replace('127.0.0.1', 'localhost')

/**
 * Attaches a virtual USB authenticator through the DevTools protocol. Since its user counts as
 * verified, it answers by itself and no prompt holds up the journey. WebAuthn has to be enabled
 * first, or the authenticator can't be added.
 */
async function plugInKey(page: Page) {
  const browser = await page.context().newCDPSession(page)
  await browser.send('WebAuthn.enable')
  await browser.send('WebAuthn.addVirtualAuthenticator', {
    options: { protocol: 'ctap2', transport: 'usb', hasUserVerification: true, isUserVerified: true },
  })
}

/**
 * Taking the last match in document order keeps Playwright from failing when several buttons fit
 * the name.
 */
const pressRow = (page: Page, name: RegExp) => page.getByRole('button', { name }).last().click()
const pressLink = (page: Page, name: string) => page.getByRole('link', { name, exact: true }).last().click()

/**
 * Has to follow a sign-in, because it waits for the offer of a passcode. The six digits go to the
 * keyboard and not to a certain field, and no button is pressed after them.
 */
async function openSecurity(page: Page) {
  await page.getByText('Create a passcode').waitFor()
  await page.keyboard.type('135790')
  await page.getByLabel('Go to Account').click()
  await pressRow(page, /^Security/)
}

const REFUSED = { expected: /status of 400/ }

journey(
  'an account gets its first second factor, and a security key takes its place',
  REFUSED,
  async ({ page, exchange }) => {
    const code = page.getByLabel('Code', { exact: true })
    // Has to begin before the first navigation, as the setup key is read from it later.
    const watch = watchSecrets(page)
    await setManagesSeveral(page, false)
    // Just the host changes, while port and path stay. Without the name, the key plugged in below
    // couldn't be registered.
    await page.goto(toNamed(exchange.url))
    await openSignIn(page)
    await signIn(page, 'maya', 'sunny-market-42!')
    await openSecurity(page)
    await pressRow(page, /^Second factor/)

    await pressLink(page, 'Set up app')
    await page.getByLabel('QR code').waitFor()
    await page.getByLabel('Close', { exact: true }).last().click()
    // A setup that was begun and given up must not stand in the way of the next one.
    await press(page, 'Cancel setup')
    await pressLink(page, 'Set up app')
    await page.getByLabel('QR code').waitFor()
    await press(page, 'Continue')
    await code.fill('000000')
    await press(page, 'Continue')
    await page.getByText('This code is wrong or has expired.').waitFor()
    // The code is worked out from the key the page was given, as an authenticator app would do it:
    // six digits that hold for a step of 30 seconds, by the defaults of the library.
    const secret = Secret.fromBase32(watch.getSetupKey())
    await code.fill(new TOTP({ secret }).generate())
    await press(page, 'Continue')
    await page.getByText('You’re protected').waitFor()
    await press(page, 'Continue')
    await press(page, 'Show setup key')
    await press(page, 'I’ve stored it')

    await plugInKey(page)
    // The change of method asks for a code of the present app before it turns to the key, and a
    // wrong code must leave that question open.
    await press(page, 'Change method')
    await code.fill('000000')
    await press(page, 'Continue')
    await page.getByText('This code is wrong or has expired.').waitFor()
    await code.fill(exchange.codeOf('maya') ?? '')
    await press(page, 'Continue')
    await page.getByText('Have your key at hand').waitFor()
    await press(page, 'Continue')
    await page.getByText('Connect your key').waitFor()
    await press(page, 'Continue')
    await press(page, 'Done')
    await page.getByRole('link', { name: 'Manage security key' }).waitFor()
    expect(await watch.findLeaks()).toEqual([])
  },
)

journey('an account goes over to a passkey, which then is the one that stays', async ({ page, exchange }) => {
  const watch = watchSecrets(page)
  // Works on the factor whose page is open, and stops at the menu. What follows differs: the app
  // wants a second press on Remove, the last passkey brings a notice.
  const remove = async () => {
    await pressRow(page, /^Options for/)
    await page.getByText('Remove', { exact: true }).last().click()
  }
  await setManagesSeveral(page, true)
  await page.goto(toNamed(exchange.url))
  await plugInKey(page)
  await openSignIn(page)
  await signIn(page, 'noah', 'quiet-harbour-17!')
  await enterCode(page, exchange.codeOf('noah'))
  await openSecurity(page)

  await pressRow(page, /^Passkeys/)
  await press(page, 'Add passkey')
  // Before a passkey is added, a factor the account has already must be proven. The second
  // password serves here in place of the app's code.
  await press(page, 'Use another method')
  await press(page, 'Second password')
  await page.getByRole('textbox', { name: 'Second password' }).fill('lantern-oak-58')
  await press(page, 'Continue')
  await page.getByText('Passkey added').waitFor()
  await press(page, 'Back')

  // The two older factors go first, so that the passkey is alone when its own removal is tried.
  await pressRow(page, /^Second password/)
  await press(page, 'Remove Second password')
  await press(page, 'Remove')
  await page.getByText('Second password removed').waitFor()

  await pressRow(page, /^Authenticator app/)
  await remove()
  await press(page, 'Remove')
  await page.getByText('Authenticator app removed').waitFor()
  await press(page, 'Back')

  await pressRow(page, /^Passkeys/)
  await remove()
  // The same menu entry now leads to a notice instead of a confirmation, as no other factor is
  // left.
  await page.getByText('This is your only second factor').waitFor()
  expect(await watch.findLeaks()).toEqual([])
})

// What runs at that moment is refused.
journey(
  'who disconnects this device is signed out at once',
  { expected: /status of 401/ },
  async ({ page }) => {
    await page.goto('/')
    await openSignIn(page)
    await signIn(page, 'maya', 'sunny-market-42!')
    await page.getByText('Create a passcode').waitFor()
    await page.keyboard.type('135790')
    await page.getByLabel('Go to Account').click()
    await pressRow(page, /^Devices/)
    await pressRow(page, /This device/)
    await press(page, 'Disconnect this device')
    // No reload comes before this, so the open page has to notice the end of its session itself.
    await page.getByRole('button', { name: 'Sign in', exact: true }).last().waitFor()
  },
)
