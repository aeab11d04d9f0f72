/*
 * Signs in by password, by the code of an authenticator app, by a master key after a link, and by
 * a passkey. Codes come from the exchange. For the passkey a key pair is split: the private half
 * goes into a virtual authenticator of the browser, the public half into the security settings of
 * the account. Where an attempt is refused, a right one follows in the same tab, so a refusal must
 * leave the way open.
 */
import { generateKeyPairSync, randomBytes, type KeyObject } from 'node:crypto'
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import type { Account } from '../apps/sandbox/accounts/demoAccounts'
import type { Passkey } from '../apps/sandbox/accounts/passkeys'
import { securityOf } from '../apps/sandbox/accounts/security'
import { openSignIn, press, signIn } from './account'
import { journey } from './journey'

journey(
  'a wrong password is told until the user types again, the right one signs in',
  { refusals: 1 },
  async ({ page }) => {
    // Read out as soon as it is there.
    const notice = page.getByRole('alert').getByText('Your username or password is incorrect.')
    await page.goto('/')
    await openSignIn(page)
    await signIn(page, 'maya', 'wrong')
    await notice.waitFor()
    // One more key has to take the notice away, before anything is sent again.
    await page.getByLabel('Password', { exact: true }).press('x')
    await notice.waitFor({ state: 'hidden' })

    await signIn(page, 'maya', 'sunny-market-42!')
    await page.getByLabel('Email or username').waitFor({ state: 'hidden' })
  },
)

journey(
  'an account with an authenticator app asks for its code',
  { refusals: 1 },
  async ({ page, exchange }) => {
    const code = page.getByLabel('Code', { exact: true })
    await page.goto('/')
    await openSignIn(page)
    await signIn(page, 'noah', 'quiet-harbour-17!')
    await code.fill('000000')
    await press(page, 'Continue')
    await page.getByText('This code is wrong or has expired.').waitFor()
    await page.goBack()
    await code.waitFor({ state: 'hidden' })
    // Nobody waits for a code any more.
    await page.goForward()

    // Username and password aren't typed again after going back and forward. Pressing the button
    // has to be enough to bring back the question for a code.
    await press(page, 'Sign in')
    await code.fill(exchange.codeOf('noah') ?? '')
    await press(page, 'Continue')
    await page.getByText('Create a passcode').waitFor()
    // The offer of a passcode is left by going back, without an answer, and the tabs have to show
    // all the same.
    await page.goBack()
    await page.getByLabel('Go to Account').waitFor()
  },
)

journey(
  'a link asks for a sign-in, for which a master key serves, too, and then leads on',
  async ({ page }) => {
    // Opened while signed out, the link itself brings up the form, so no step to open the sign-in
    // is needed.
    await page.goto('/goToFunding/deposit')
    await signIn(page, 'noah', 'quiet-harbour-17!')
    await press(page, 'Use another method')
    await press(page, 'Master key')
    await page.getByRole('textbox', { name: 'Master key' }).fill('north-wind-91-harbour')
    await press(page, 'Continue')
    await page.getByText('Create a passcode').waitFor()
    await press(page, 'Skip')
    await page.getByText('Pound Sterling').waitFor()
    // The path must outlast the password, the second factor and the offer of a passcode.
    expect(new URL(page.url()).pathname).toBe('/goToFunding/deposit')
  },
)

/**
 * For a P-256 key this form has 91 bytes, which base64url writes as 122 characters without
 * padding.
 */
const toText = (key: KeyObject) => key.export({ type: 'spki', format: 'der' }).toString('base64url')

/** Gives the browser a passkey, and the exchange what proves it. */
async function givePasskey(page: Page) {
  const { privateKey, publicKey } = generateKeyPairSync('ec', { namedCurve: 'P-256' })
  const id = randomBytes(32)
  const browser = await page.context().newCDPSession(page)
  await browser.send('WebAuthn.enable')
  const { authenticatorId } = await browser.send('WebAuthn.addVirtualAuthenticator', {
    options: { protocol: 'ctap2', transport: 'internal', hasUserVerification: true, isUserVerified: true },
  })
  // The protocol wants the id and the private key in plain base64, while the record returned below
  // holds the same id as base64url. The texts may differ, but the bytes must be equal. As the
  // credential isn't resident, the browser uses it when the site asks for this id.
  await browser.send('WebAuthn.addCredential', {
    authenticatorId,
    credential: {
      credentialId: id.toString('base64'),
      isResidentCredential: false,
      rpId: 'localhost',
      privateKey: privateKey.export({ type: 'pkcs8', format: 'der' }).toString('base64'),
      signCount: 0,
    },
  })
  return {
    credentialId: id.toString('base64url'),
    publicKey: toText(publicKey),
    transports: ['internal'],
  }
}

/** Makes it the only second factor of the account. */
function protect(account: Account | undefined, passkey: Passkey) {
  const factor = { type: 'webauthn', id: 'key', description: 'Key', primary: true, passkey } as const
  // The list is replaced and not added to, so a second call swaps the public key under the same
  // factor id. Without an account nothing happens.
  if (account) securityOf(account).factors.main = [factor]
}

journey(
  'a passkey finishes the sign-in, also after the exchange has refused it',
  { refusals: 1 },
  async ({ page, exchange }) => {
    const passkey = await givePasskey(page)
    const maya = exchange.accounts.find(({ username }) => username === 'maya')
    // A public key from another pair is well formed but doesn't fit the private key in the
    // browser. The passkey is found and signs, and its signature then fails the check.
    const { publicKey: otherKey } = generateKeyPairSync('ec', { namedCurve: 'P-256' })
    protect(maya, { ...passkey, publicKey: toText(otherKey) })
    // Browsers keep passkeys for names alone, and not for addresses.
    await page.goto(exchange.url.replace('127.0.0.1', 'localhost'))
    await openSignIn(page)
    await signIn(page, 'maya', 'sunny-market-42!')
    await page.getByText('Use your passkey').waitFor()
    await press(page, 'Continue')
    await page.getByText('We couldn’t confirm your passkey.').waitFor()

    // The fitting key is put in place while the page still shows the refusal, so another press on
    // Continue has to do.
    protect(maya, passkey)
    await press(page, 'Continue')
    await page.getByText('Create a passcode').waitFor()
  },
)
