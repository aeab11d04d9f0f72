import type { Page } from 'playwright-core'
import { expect, vi } from 'vitest'
import { press } from './account'
import { journey, type Scene } from './journey'
import { watchSecrets } from './watchSecrets'

const EMAIL = 'olga@example.com'
const PASSWORD = 'green-window-84!'

const readCode = ({ mails }: Scene['exchange']) =>
  vi.waitUntil(() => mails.findLast(({ subject }) => subject === 'Confirm your account')?.code)

async function openSignUp(page: Page) {
  await page.goto('/')
  await page.getByLabel('Go to Account').click()
  await press(page, 'Create account')
  await page.getByText('Create your account').waitFor()
}

/** Goes from the first step to the one that opens the account. */
async function introduce(page: Page) {
  await page.getByLabel('Email', { exact: true }).fill(EMAIL)
  await press(page, 'Continue')
  await page.getByLabel('Password', { exact: true }).fill(PASSWORD)
  await press(page, 'Continue')
  await page.getByText('Where do you live?').waitFor()
}

async function choose(page: Page, field: RegExp, option: string) {
  await page.getByRole('button', { name: field }).last().click()
  await page.getByPlaceholder('Search').fill(option)
  await page.getByRole('button', { name: option, exact: true }).last().click()
}

journey('a stranger becomes a user, and no secret stays anywhere', async ({ page, exchange }) => {
  const watch = watchSecrets(page)
  await openSignUp(page)
  await introduce(page)
  await choose(page, /^Country/, 'Germany')
  await press(page, 'Create account')
  await page.getByText('Check your email').waitFor()
  await page.getByLabel('Code', { exact: true }).fill((await readCode(exchange)) ?? '')
  await page.getByText('Your account is ready').waitFor()
  expect(await watch.findLeaks()).toEqual([])
})
