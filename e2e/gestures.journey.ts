import type { Locator, Page } from 'playwright-core'
import { expect, vi } from 'vitest'
import { journey } from './journey'

/** Drags with a finger from one part of an element's width, or of its height, to another. */
async function drag(page: Page, element: Locator, from: number, to: number, isDown = false) {
  const box = await element.boundingBox()
  if (!box) throw new Error('Nothing to drag')
  const finger = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove', part: number) => {
    const x = box.x + (isDown ? 0.5 : part) * box.width
    const y = box.y + (isDown ? part : 0.5) * box.height
    return finger.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x, y }] })
  }

  await touch('touchStart', from)
  for (let step = 1; step <= 20; step++) {
    await touch('touchMove', from + ((to - from) * step) / 20)
    await page.waitForTimeout(16)
  }
  return () => finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
}

/** React tells its developer tools of each render that reaches the screen. */
const countRenders = (page: Page) =>
  page.addInitScript(() => {
    const hook = {
      renders: 0,
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberRoot: () => hook.renders++,
      onCommitFiberUnmount: () => undefined,
      onPostCommitFiberRoot: () => undefined,
    }
    Object.assign(window, { __REACT_DEVTOOLS_GLOBAL_HOOK__: hook })
  })
const readRenders = (page: Page) => page.evaluate<number>('window.__REACT_DEVTOOLS_GLOBAL_HOOK__.renders')

journey('a slider follows the finger without a render', async ({ page }) => {
  await countRenders(page)
  await page.goto('/gallery?section=Slider')
  const slider = page.getByRole('slider', { name: 'Amount' }).first()
  await vi.waitFor(async () => expect(await slider.inputValue()).toBe('40'), 10_000)
  const renders = await readRenders(page)

  const lift = await drag(page, slider, 0.4, 1)
  await vi.waitFor(async () => expect(await slider.inputValue()).toBe('100'))
  await lift()

  expect(renders).toBeGreaterThan(0)
  expect(await readRenders(page)).toBe(renders)
})

journey('only a swipe to the very end confirms', async ({ page }) => {
  await page.goto('/gallery?section=Swipe to confirm')
  const track = page.getByLabel('Swipe to Confirm Area').first()
  const handle = track.getByRole('button')
  const isSending = () => handle.getAttribute('aria-busy')

  const lift = await drag(page, track, 0.05, 0.8)
  await lift()
  await page.waitForTimeout(500)
  expect(await isSending()).toBe('false')

  const liftAgain = await drag(page, track, 0.05, 1)
  await liftAgain()
  await vi.waitFor(async () => expect(await isSending()).toBe('true'))
})

journey('a sheet follows the finger without a render, and a drag down closes it', async ({ page }) => {
  await countRenders(page)
  await page.goto('/gallery?section=Bottom sheet')
  await page.getByRole('button', { name: 'short' }).first().click()
  const sheet = page.getByRole('dialog', { name: 'What is a limit order?' })
  await page.waitForTimeout(1000)
  const top = (await sheet.boundingBox())?.y ?? 0
  const renders = await readRenders(page)

  const lift = await drag(page, sheet, 0.1, 0.8, true)
  expect((await sheet.boundingBox())?.y).toBeGreaterThan(top + 50)
  expect(await readRenders(page)).toBe(renders)
  await lift()
  await vi.waitFor(async () => expect(await sheet.count()).toBe(0), 3000)
})

journey('what does not fit into a sheet can be scrolled to', async ({ page }) => {
  await page.goto('/gallery?section=Bottom sheet')
  await page.getByRole('button', { name: 'long' }).first().click()
  const lastLine = page.getByText('Paragraph 30')
  await page.waitForTimeout(1000)
  for (let swipe = 0; swipe < 3; swipe++) {
    const lift = await drag(page, page.getByRole('dialog', { name: 'Terms' }), 0.9, 0.2, true)
    await lift()
  }
  await vi.waitFor(async () => expect((await lastLine.boundingBox())?.y).toBeLessThan(844), 3000)
})
