import type { Page } from 'playwright-core'
import { expect, vi } from 'vitest'
import { enterCode, openSignIn, press, signIn, signOut } from './account'
import { journey } from './journey'

async function typePasscode(page: Page, title: string, passcode: string) {
  await page.getByText(title).waitFor()
  await page.keyboard.type(passcode)
  await page.getByText(title).waitFor({ state: 'hidden' })
}

const readStorage = (page: Page) => page.evaluate(() => JSON.stringify([localStorage, sessionStorage]))

journey(
  'a passcode guards the session, and nothing of it reaches the next user',
  async ({ page, exchange }) => {
    await page.goto('/')
    await openSignIn(page)
    await signIn(page, 'maya', 'sunny-market-42!')
    await page.getByText('Create a passcode').waitFor()
    await vi.waitFor(async () => expect(await readStorage(page)).toMatch(/isPasscodeOpen\W+true/), 10_000)
    // Who ends the app without an answer is asked again, and who skips the question isn't.
    await page.reload()
    await typePasscode(page, 'Create a passcode', '135790')
    await page.getByLabel('Go to Account').waitFor()
    const ofMaya = /fdt-AA24N84GMTRADER1|maya/
    expect(await readStorage(page)).toMatch(ofMaya)

    // From now on it counts.
    await vi.waitFor(async () => expect(await readStorage(page)).toMatch(/hasPasscode\W+true/), 10_000)
    for (const wrong of ['000000', '111111']) {
      await page.reload()
      await typePasscode(page, 'Enter your passcode', wrong)
    }
    const otherTab = await page.context().newPage()
    await otherTab.goto('/')
    await typePasscode(otherTab, 'Enter your passcode', '222222')
    await otherTab.close()
    // Neither starting the app again nor another tab gives new tries.
    await press(page, 'Try again')
    await page.getByText('One more wrong passcode').waitFor()
    await typePasscode(page, 'Enter your passcode', '135790')
    await signOut(page)

    await press(page, 'Sign in')
    expect(await readStorage(page)).not.toMatch(ofMaya)
    await signIn(page, 'noah', 'quiet-harbour-17!')
    await enterCode(page, exchange.codeOf('noah'))
    await press(page, 'Skip')
    await page.reload()
    await page.getByLabel('Go to Account').click()
    await page.getByText('Sign out').waitFor()
    expect(await page.getByText('Create a passcode').count()).toBe(0)
    expect(await readStorage(page)).not.toMatch(ofMaya)
  },
)
