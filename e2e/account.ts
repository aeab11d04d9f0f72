import type { Page } from 'playwright-core'
import { solveChallenge } from '../apps/sandbox/accounts/proofOfWork'
import { securityOf } from '../apps/sandbox/accounts/security'
import type { Sandbox } from '../apps/sandbox/createSandbox'

export const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).last().click()

/** Goes from any tab to the fields of the sign-in. */
export async function openSignIn(page: Page) {
  await page.getByLabel('Go to Account').click()
  await press(page, 'Sign in')
  await page.getByLabel('Email or username').waitFor()
}

/** Goes from any tab out of the account, to the screen on which visitors begin. */
export async function signOut(page: Page) {
  await page.getByLabel('Go to Account').click()
  await press(page, 'Sign out')
  await page.getByRole('dialog').getByRole('button', { name: 'Sign out' }).click()
  await page.getByText('Explore the app').waitFor()
}

export async function signIn(page: Page, username: string, password: string) {
  await page.getByLabel('Email or username').fill(username)
  await page.getByLabel('Password', { exact: true }).fill(password)
  await press(page, 'Sign in')
}

/** Answers the prompt for a second factor. */
export async function enterCode(page: Page, code = '') {
  await page.getByLabel('Code', { exact: true }).last().fill(code)
  await press(page, 'Continue')
}

interface Phone {
  page: Page
  exchange: Pick<Sandbox, 'accounts' | 'codeOf'>
}

const SESSION = '/api/internal/session'

/**
 * Opens the app for one of the demo accounts as somebody finds it who has signed in before, without a passcode, and wants no
 * notifications. It takes a fifth of the time that the form does, which has journeys of its own.
 */
export async function enter({ page, exchange }: Phone, username: string) {
  const account = exchange.accounts.find(known => known.username === username)
  if (!account) throw new Error(`The sandbox knows no ${username}.`)
  const { password, secondFactors, approves } = account
  if (approves) {
    await page.goto('/')
    await openSignIn(page)
    await signIn(page, username, password)
    return press(page, 'Skip')
  }
  // Its cookies are those of the page.
  const { result } = await (await page.request.get(SESSION)).json()
  const answer = await page.request.post(SESSION, {
    headers: { 'x-pow': solveChallenge(result.challenge2) },
    data: { username, password, tfa: secondFactors && exchange.codeOf(username) },
  })
  if (!answer.ok()) throw new Error(`${username} can't sign in: ${await answer.text()}`)
  const start = await page.addInitScript(() => {
    localStorage.setItem('veltra/sync/sessionOrigin', `s${location.origin}#journey`)
    localStorage.setItem('veltra/sync/showEnablePushNotifications', 'sfalse')
    localStorage.setItem('veltra/keychain/login', JSON.stringify({ username: 'mark', password: 'mark' }))
  })
  await page.goto('/')
  return start.dispose()
}

/** Gives the account the same second factors and master key as another one has. */
export function protectLike({ accounts }: Pick<Sandbox, 'accounts'>, username: string, other: string) {
  const [own, model] = [username, other].map(name => accounts.find(account => account.username === name))
  if (own && model) Object.assign(securityOf(own).factors, securityOf(model).factors)
}
