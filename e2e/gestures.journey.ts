import type { Locator, Page } from 'playwright-core'
import { expect, vi } from 'vitest'
import { journey } from './journey'

/** Drags with a finger from one part of an element's width to another. */
async function drag(page: Page, element: Locator, from: number, to: number) {
  const box = await element.boundingBox()
  if (!box) throw new Error('Nothing to drag')
  const y = box.y + box.height / 2
  const finger = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove', part: number) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x: box.x + part * box.width, y }] })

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
