import type { Page } from 'playwright-core'
import { vi } from 'vitest'
import { press } from './account'
import type { Scene } from './journey'

// How a stranger opens an account.

export const EMAIL = 'olga@example.com'
export const PASSWORD = 'green-window-84!'

export const readMail = ({ mails }: Scene['exchange']) =>
  vi.waitUntil(() => mails.findLast(({ subject }) => subject === 'Confirm your account'))
export const readCode = async (exchange: Scene['exchange']) => (await readMail(exchange)).code

export const email = (page: Page) => page.getByLabel('Email', { exact: true })
export const password = (page: Page) => page.getByLabel('Password', { exact: true })
export const code = (page: Page) => page.getByLabel('Code', { exact: true })

export async function openSignUp(page: Page) {
  await page.goto('/')
  await page.getByLabel('Go to Account').click()
  await press(page, 'Create account')
  await email(page).waitFor()
}

/** Goes from the first step to the one that opens the account. */
export async function introduce(page: Page) {
  await email(page).fill(EMAIL)
  await press(page, 'Continue')
  await password(page).fill(PASSWORD)
  await press(page, 'Continue')
  await page.getByText('Where do you live?').waitFor()
}

export async function choose(page: Page, field: RegExp, option: string) {
  await page.getByRole('button', { name: field }).last().click()
  await page.getByPlaceholder('Search').fill(option)
  await page.getByRole('button', { name: option, exact: true }).last().click()
}
