import { expect, vi } from 'vitest'
import { openSignIn, press, protectLike, signIn } from './account'
import { journey } from './journey'
import { watchSecrets } from './watchSecrets'

journey(
  'who has forgotten name and password gets back in, and no secret stays anywhere',
  { expected: /status of 400|net::ERR_/ },
  async ({ page, exchange }) => {
    const watch = watchSecrets(page)
    const fill = (label: string, text: string) =>
      page
        .locator('input')
        .and(page.getByLabel(label, { exact: true }))
        .last()
        .fill(text)
    const readMail = (subject: string) =>
      vi.waitUntil(() => exchange.mails.find(mail => mail.subject === subject), 10_000)

    protectLike(exchange, 'grace', 'noah')
    await page.goto('/')
    await openSignIn(page)
    await page.getByRole('link', { name: 'Forgot username' }).click()
    await fill('Email', 'grace@example.com')
    await press(page, 'Send my username')
    expect((await readMail('Your username')).code).toBe('grace')
    await page.getByText('Check your email').waitFor()
    await press(page, 'Close')
    await openSignIn(page)
    await page.getByRole('link', { name: 'Forgot password' }).click()
    await fill('Username (if you chose one)', 'grace')
    await fill('Email', 'grace@example.com')
    await press(page, 'Reset password')
    await page.getByText('Check your email').waitFor()

    await page.goto((await readMail('Reset your password')).path ?? '')
    await fill('Email or username', 'grace')
    await fill('New password', 'violet-meadow-58!')
    await press(page, 'Continue')
    await page.getByText('The master key is missing').waitFor()
    await press(page, 'Try again')
    await page.getByRole('switch').click()
    await fill('Master key', 'north-wind-91-harbour')
    // The browser then sends the request again, and the link is used up.
    exchange.change({ cut: [{ method: 'PUT', path: '/account/password/reset' }] })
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
