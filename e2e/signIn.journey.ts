import type { Page } from 'playwright-core'
import { journey } from './journey'

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click()

async function openSignIn(page: Page) {
  await page.goto('/')
  await page.getByLabel('Go to Account').click()
  await press(page, 'Sign in')
  await page.getByText('Welcome to Veltra').waitFor()
  await press(page, 'Sign in')
}

async function signIn(page: Page, username: string, password: string) {
  await page.getByLabel('Email or username').fill(username)
  await page.getByLabel('Password', { exact: true }).fill(password)
  await press(page, 'Sign in')
}

journey(
  'a wrong password is told until the user types again, the right one signs in',
  async ({ page }) => {
    const notice = page.getByText('Your username or password is incorrect.')
    await openSignIn(page)
    await signIn(page, 'maya', 'wrong')
    await notice.waitFor()
    await page.getByLabel('Password', { exact: true }).press('x')
    await notice.waitFor({ state: 'hidden' })

    await signIn(page, 'maya', 'sunny-market-42!')
    await page.getByLabel('Email or username').waitFor({ state: 'hidden' })
  },
  { refusals: 1 },
)

journey(
  'an account with an authenticator app asks for its code',
  async ({ page, exchange }) => {
    const code = page.getByLabel('Code', { exact: true })
    await openSignIn(page)
    await signIn(page, 'noah', 'quiet-harbour-17!')
    await code.fill('000000')
    await press(page, 'Sign in')
    await page.getByText('This code is wrong or has expired.').waitFor()

    await code.fill(exchange.codeOf('noah') ?? '')
    await press(page, 'Sign in')
    await code.waitFor({ state: 'hidden' })
  },
  { refusals: 1 },
)
