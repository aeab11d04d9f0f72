/*
 * Follows a chat with support from the first message to an answer that arrives while the chat is
 * closed, and then to the help page that stands in when the chat can't open.
 */
import { expect } from 'vitest'
import { press } from './account'
import { journey } from './journey'

journey(
  'a user learns of an answer of support, asks more, and hears who helps when the chat can’t open',
  { user: 'maya', expected: /503 \(Service Unavailable\)/ },
  async ({ page, exchange }) => {
    await page.getByLabel('Go to Account').click()
    await page.getByRole('button', { name: 'Support 1' }).click()
    await page.getByRole('button', { name: 'Chat with us' }).click()
    await press(page, 'Start chat')
    await page.getByText('How can I help?').waitFor()

    await page.getByLabel('Message', { exact: true }).fill('Where is my deposit?')
    await press(page, 'Send')
    await page.getByText('Where is my deposit?').waitFor()
    await press(page, 'Close')
    // The 1 in the name counts the answer that came in after the chat was closed.
    await page.getByRole('button', { name: 'Chat with us 1' }).click()
    await page.getByText('Which one are you asking about?').waitFor()
    await press(page, 'Close')

    // Three refusals are lined up, so that up to two further tries of the app would fail as well.
    exchange.change({ refuse: Array(3).fill({ path: '/zendesk/jwt', status: 503 }) })
    await page.getByRole('button', { name: 'Chat with us' }).click()
    await page.getByText('The chat didn’t open').waitFor()
    // The press opens the popup, so both are awaited together and the event can't slip by.
    const [help] = await Promise.all([page.waitForEvent('popup'), press(page, 'Write to us')])
    expect(await help.getByRole('heading').textContent()).toBe('How to reach us')
  },
)
