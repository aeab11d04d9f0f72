import type { Locator } from 'playwright-core'
import { expect, vi } from 'vitest'
import { findPlace } from './findPlace'
import { journey } from './journey'

/** So long people take to press what they have waited for. */
const REACTION_IN_MS = 250

/** As a finger does it, which waits for nothing but to see what it aims at. */
async function tap(element: Locator) {
  const { x, y, width, height } = await findPlace(element)
  await element.page().waitForTimeout(REACTION_IN_MS)
  await element.page().touchscreen.tap(x + width / 2, y + height / 2)
}

/** Drags a handle from its start to the end of its track, and lets go of it once it lies there. */
async function slideToEnd(slider: Locator) {
  const { x, y, width, height } = await findPlace(slider)
  const finger = await slider.page().context().newCDPSession(slider.page())
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', part: number) =>
    finger.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: type === 'touchEnd' ? [] : [{ x: x + part * width, y: y + height / 2 }],
    })
  await touch('touchStart', 0.02)
  for (let part = 0.1; part <= 1; part += 0.1) await touch('touchMove', part)
  // Chromium takes the next tap after a flick for the end of that.
  await slider.page().waitForTimeout(100)
  await touch('touchEnd', 1)
}

journey('no press of quick people is lost', { user: 'maya' }, async ({ page }) => {
  /** Taps what leads on, and sees where to: a lost press leaves everything as it was. */
  const press = async (name: string, next: Locator) => {
    await tap(page.getByRole('button', { name, exact: true }).last())
    await next.waitFor({ timeout: 15_000 })
  }
  const dialog = page.getByRole('dialog')
  const heading = (name: string) => page.getByRole('heading', { name, exact: true }).last()

  for (const tab of ['Balances', 'Account', 'Markets', 'Trades', 'Balances']) {
    await tap(page.getByLabel(`Go to ${tab}`))
    await heading(tab).waitFor({ timeout: 15_000 })
  }
  await press('Deposit', heading('Deposit'))
  await press('Back', heading('Balances'))
  await press('Transfer', heading('Choose an asset'))
  await press('Close', heading('Balances'))
  await tap(page.getByLabel('Go to Account'))
  await press('Sign out', dialog.getByRole('button', { name: 'Sign out' }))
  await press('Cancel', page.getByLabel('Go to Markets'))

  await page.goto('/goToPair/ETH/USD')
  const amount = page.getByLabel('ETH amount')
  await press('Buy', amount)
  await press('Limit', page.getByRole('menu'))
  await tap(page.getByText('Market', { exact: true }).last())
  await page.getByRole('menu').waitFor({ state: 'detached', timeout: 15_000 })
  await slideToEnd(page.getByRole('slider').last())
  await press('Buy ETH', page.getByRole('button', { name: 'Swipe to confirm' }))
})

journey('the amount of an order can be slid as soon as it is seen', { user: 'maya' }, async ({ page }) => {
  await page.goto('/goToPair/ETH/USD')
  await page.getByRole('button', { name: 'Buy', exact: true }).last().click()
  await slideToEnd(page.getByRole('slider').last())
  await vi.waitFor(
    async () => expect(await page.getByLabel('ETH amount').inputValue()).toMatch(/[1-9]/),
    3000,
  )
})
