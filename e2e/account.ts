import type { Page } from 'playwright-core'

export const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).last().click()

/** Goes from any tab to the fields of the sign-in. */
export async function openSignIn(page: Page) {
  await page.getByLabel('Go to Account').click()
  await press(page, 'Sign in')
  await page.getByText('Welcome to Veltra').waitFor()
  await press(page, 'Sign in')
}

export async function signIn(page: Page, username: string, password: string) {
  await page.getByLabel('Email or username').fill(username)
  await page.getByLabel('Password', { exact: true }).fill(password)
  await press(page, 'Sign in')
}
