import { expect, vi } from 'vitest'
import { openSignIn, signIn } from './account'
import { journey } from './journey'

journey(
  'a sign-in on a new device goes on by itself once its link is opened',
  { expected: /status of 40[01]/ },
  async ({ page, exchange }) => {
    await page.goto('/')
    await openSignIn(page)
    await signIn(page, 'lena', 'silver-river-63!')
    await page.getByText('Approve new device').waitFor()

    const mail = await vi.waitUntil(() => exchange.mails.find(({ to }) => to === 'lena'), 10_000)
    expect(mail.subject).toBe('Approve your sign-in')
    const mailbox = await page.context().newPage()
    await mailbox.goto(mail.path ?? '')
    await page.bringToFront()
    await page.getByText('Create a passcode').waitFor()
  },
)
