import { expect, vi } from 'vitest'
import { securityOf } from '../apps/sandbox/accounts/security'
import { openSignIn, press, signIn } from './account'
import { journey, type Scene } from './journey'
import { watchSecrets } from './watchSecrets'

/** Gives the account the same second factors and master key as another one has. */
function protectLike({ accounts }: Scene['exchange'], username: string, other: string) {
  const [own, model] = [username, other].map(name => accounts.find(account => account.username === name))
  if (own && model) Object.assign(securityOf(own).factors, securityOf(model).factors)
}

journey(
  'who has forgotten name and password gets back in, and no secret stays anywhere',
  { expected: /status of 400/ },
  async ({ page, exchange }) => {
    const watch = watchSecrets(page)
    const fill = (label: string, text: string) =>
      page
        .locator('input')
        .and(page.getByLabel(label, { exact: true }))
        .last()
        .fill(text)
    const readMail = (subject: string) =>
      vi.waitUntil(() => exchange.mails.find(mail => mail.subject === subject))

    protectLike(exchange, 'grace', 'noah')
    await page.goto('/')
    await openSignIn(page)
    await page.getByRole('link', { name: 'Forgot username' }).click()
    await fill('Email', 'grace@example.com')
    await press(page, 'Send my username')
    expect((await readMail('Your username')).to).toBe('grace')
    await page.getByText('Check your email').waitFor()
    await press(page, 'Close')
    await openSignIn(page)
    await page.getByRole('link', { name: 'Forgot password' }).click()
    await fill('Email or username', 'grace@example.com')
    await press(page, 'Reset password')
    await page.getByText('Check your email').waitFor()

    await page.goto((await readMail('Reset your password')).path ?? '')
    await fill('Email or username', 'grace')
    await fill('New password', 'violet-meadow-58!')
    await press(page, 'Continue')
    await page.getByText('Your password wasn’t changed').waitFor()
    await press(page, 'Try again')
    await page.getByRole('switch').click()
    await fill('Master key', 'north-wind-91-harbour')
    await press(page, 'Continue')
    await page.getByText('Password changed').waitFor()
    await press(page, 'Sign in')

    await signIn(page, 'grace', 'violet-meadow-58!')
    await press(page, 'Use another method')
    await press(page, 'Second password')
    await fill('Second password', 'lantern-oak-58')
    await press(page, 'Continue')
    await page.getByText('Create a passcode').waitFor()
    await page.keyboard.type('135790')

    await page.getByLabel('Go to Account').click()
    await page
      .getByRole('button', { name: /^Security/ })
      .last()
      .click()
    await press(page, 'Password')
    await fill('Current password', 'violet-meadow-58!')
    await fill('New password', 'amber-orchard-31!')
    await fill('New password again', 'amber-orchard-31!')
    await press(page, 'Change password')
    await page.getByText('Use your new password from now on.').waitFor()
    expect(await watch.findLeaks()).toEqual([])
  },
)
