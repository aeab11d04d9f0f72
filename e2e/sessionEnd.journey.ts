import { openSignIn, press, signIn } from './account'
import { journey } from './journey'

journey(
  'who was signed out by a blocked session learns why, and can sign in again',
  { expected: /status of 401/ },
  async ({ page, exchange }) => {
    const signInAndSkip = async () => {
      await openSignIn(page)
      await signIn(page, 'maya', 'sunny-market-42!')
      await page.getByText('Create a passcode').waitFor()
      await press(page, 'Skip')
    }
    await page.goto('/')
    await signInAndSkip()
    exchange.change({ endSessions: 'blocked' })
    // A request of the screen that is open may have told of it already, and the tabs are covered then.
    await page.getByLabel('Go to Balances').dispatchEvent('click')
    await page.getByText('We’ve signed you out').waitFor()
    await press(page, 'Close')
    await signInAndSkip()
    await page.getByLabel('Go to Account').click()
    await page.getByText('Sign out').waitFor()
  },
)
