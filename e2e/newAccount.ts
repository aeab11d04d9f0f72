import type { Page } from 'playwright-core'
import { vi } from 'vitest'
import { press } from './account'
import { expectNoBarriers } from './barriers'
import type { Scene } from './journey'

// How a stranger opens an account.

export const EMAIL = 'olga@example.com'
export const PASSWORD = 'green-window-84!'

export const readMail = ({ mails }: Scene['exchange']) =>
  vi.waitUntil(() => mails.findLast(({ subject }) => subject === 'Confirm your account'), 10_000)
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

/** Goes all the way to an account of one's own. */
export async function openAccount({ page, exchange }: Scene, country: string, region?: string) {
  await openSignUp(page)
  await introduce(page)
  await choose(page, /^Country/, country)
  if (region) {
    await press(page, 'Continue')
    await choose(page, /^Region/, region)
  }
  await press(page, 'Create account')
  await code(page).fill(await readCode(exchange))
  await page.getByText('Your account is ready').waitFor()
}

const phone = (page: Page) => page.getByLabel('Phone number', { exact: true })
export const street = (page: Page) => page.getByLabel('Street and number')

/** Answers all that comes before the address. */
export async function tellWhoYouAre(page: Page) {
  await phone(page).fill('(555) 012-3456')
  await expectNoBarriers(page)
  await press(page, 'Continue')
  await page.getByLabel('First name').fill('Olga')
  await page.getByLabel('Last name').fill('Brandt')
  await page.keyboard.press('Enter')
  await page.getByTestId('dateOfBirth').click()
  await page.getByLabel('Date of birth').last().fill('1991-04-02')
  await press(page, 'Done')
  await expectNoBarriers(page)
  await press(page, 'Continue')
  await street(page).waitFor()
}
