import type { Locator, Page } from 'playwright-core'
import { expect, vi } from 'vitest'
import { journey } from './journey'

/** Drags with a finger from one part of an element's width, or of its height, to another. */
async function drag(page: Page, element: Locator, from: number, to: number, isDown = false, steps = 20) {
  const box = await element.boundingBox()
  if (!box) throw new Error('Nothing to drag')
  const finger = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove', part: number) => {
    const x = box.x + (isDown ? 0.5 : part) * box.width
    const y = box.y + (isDown ? part : 0.5) * box.height
    return finger.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x, y }] })
  }

  await touch('touchStart', from)
  for (let step = 1; step <= steps; step++) {
    await touch('touchMove', from + ((to - from) * step) / steps)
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

/** Waits until nothing renders any more, and says how often it has. */
const settle = async (page: Page): Promise<number> => {
  const renders = await readRenders(page)
  await page.waitForTimeout(1000)
  return renders === (await readRenders(page)) ? renders : settle(page)
}

journey('a slider follows the finger without a render', async ({ page }) => {
  await countRenders(page)
  await page.goto('/gallery?section=Slider')
  const slider = page.getByRole('slider', { name: 'Amount' }).first()
  await vi.waitFor(async () => expect(await slider.inputValue()).toBe('40'), 10_000)
  const renders = await settle(page)

  const lift = await drag(page, slider, 0.4, 1)
  await vi.waitFor(async () => expect(await slider.inputValue()).toBe('100'), 5000)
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

  // Also a quick one.
  const liftAgain = await drag(page, track, 0.05, 0.95, false, 3)
  await liftAgain()
  await vi.waitFor(async () => expect(await isSending()).toBe('true'), 5000)
})

journey('a sheet follows the finger without a render, and a drag down closes it', async ({ page }) => {
  await countRenders(page)
  await page.goto('/gallery?section=Bottom sheet')
  await page.getByRole('button', { name: 'short' }).first().click()
  const sheet = page.getByRole('dialog', { name: 'What is a limit order?' })
  const renders = await settle(page)
  const top = (await sheet.boundingBox())?.y ?? 0

  const lift = await drag(page, sheet, 0.1, 0.8, true)
  expect((await sheet.boundingBox())?.y).toBeGreaterThan(top + 50)
  // On a slow machine the sheet is still opening, and renders once as that ends.
  expect(await readRenders(page)).toBeLessThanOrEqual(renders + 1)
  await lift()
  await vi.waitFor(async () => expect(await sheet.count()).toBe(0), 3000)
})

/** Where an element's upper edge is in each frame for a while. */
const watchTop = (element: Locator, milliseconds: number) =>
  element.evaluate(async (node, duration) => {
    const tops: number[] = []
    const end = performance.now() + duration
    while (performance.now() < end) {
      await new Promise(requestAnimationFrame)
      tops.push(Math.round(node.getBoundingClientRect().top))
    }
    return tops
  }, milliseconds)

journey('a sheet moves to the size of its new content', async ({ page }) => {
  await page.goto('/gallery?section=Bottom sheet')
  await page.getByRole('button', { name: 'growing' }).first().click()
  const sheet = page.getByRole('dialog', { name: 'Details' })
  await page.waitForTimeout(1000)
  const before = (await sheet.boundingBox())?.y ?? 0
  const watched = watchTop(sheet, 2500)
  await page.getByRole('button', { name: 'Show more' }).click()
  const tops = await watched
  const after = tops.at(-1) ?? 0
  expect(after).toBeLessThan(before - 100)
  expect(tops.filter(top => top > after + 5 && top < before - 5)).not.toEqual([])
})

journey('an open sheet stays whole when the window gets shorter or the keyboard opens', async ({ page }) => {
  await page.goto('/gallery?section=Bottom sheet')
  await page.getByRole('button', { name: 'with a footer' }).first().click()
  const sheet = page.getByRole('dialog', { name: 'Withdraw' })
  await page.waitForTimeout(1000)
  const { height = 0 } = (await sheet.boundingBox()) ?? {}
  const expectWholeAbove = (bottom: number) =>
    vi.waitFor(async () => {
      const box = await sheet.boundingBox()
      expect([box?.height, (box?.y ?? 0) + height]).toEqual([height, bottom])
    }, 3000)

  await page.setViewportSize({ width: 390, height: 500 })
  await expectWholeAbove(500)
  await page.setViewportSize({ width: 390, height: 844 })
  await expectWholeAbove(844)
  // An iPhone's keyboard leaves the window as it is and covers its lower part.
  await page.evaluate(() => {
    Object.defineProperty(visualViewport, 'height', { get: () => 508 })
    visualViewport?.dispatchEvent(new Event('resize'))
  })
  await expectWholeAbove(508)
})

journey('a toast closes after a swipe of 30 points, and stays after one of 20', async ({ page }) => {
  await page.goto('/gallery?section=Toasts')
  const toast = page.getByRole('alert')
  for (const [distance, isOpen] of [
    [20, true],
    [30, false],
  ] as const) {
    await page.getByRole('button', { name: 'Copied' }).first().click()
    await toast.waitFor()
    await page.waitForTimeout(500)
    const { height = 1 } = (await toast.boundingBox()) ?? {}
    const lift = await drag(page, toast, 0.5, 0.5 - distance / height, true)
    await lift()
    if (isOpen) {
      await page.waitForTimeout(700)
      expect(await toast.isVisible()).toBe(true)
    }
    // By itself it goes later.
    await toast.waitFor({ state: 'hidden', timeout: isOpen ? undefined : 2000 })
  }
})

journey('a row is no longer dimmed once the finger drags the list', async ({ page }) => {
  await page.goto('/')
  // They come a moment later, and take the first place.
  await page.getByText('Perp', { exact: true }).first().waitFor()
  const price = page.getByTestId('price').first()
  // Until the list lies still.
  await price.click({ trial: true })
  const isDimmed = () =>
    price.evaluate(node => {
      for (let view: Element | null = node; view; view = view.parentElement) {
        if (getComputedStyle(view).opacity !== '1') return true
      }
      return false
    })
  const press = await drag(page, price, 0.5, 0.5)
  expect(await isDimmed()).toBe(true)
  await press()
  const pull = await drag(page, price, 0.5, 4, true)
  await vi.waitFor(async () => expect(await isDimmed()).toBe(false), 1000)
  await pull()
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

journey('a chart tells what lies under the finger, and lets the page scroll', async ({ page }) => {
  await page.goto('/gallery?section=Line and bar charts')
  const chart = page.getByTestId('balances').first()
  const change = page.getByTestId('change').first()
  const expectChange = (text: string) =>
    vi.waitFor(async () => expect(await change.innerText()).toBe(text), 5000)
  await change.waitFor()
  await expectChange('+56.10%')

  const lift = await drag(page, chart, 0.5, 0)
  await expectChange('0.00%')
  await lift()
  await expectChange('+56.10%')

  const top = (await chart.boundingBox())?.y ?? 0
  const liftScroll = await drag(page, chart, 0.9, 0.1, true)
  expect((await chart.boundingBox())?.y).toBeLessThan(top - 50)
  await expectChange('+56.10%')
  await liftScroll()
})

journey('a swipe leads to the next tab, and a scroll to none', { user: 'maya' }, async ({ page }) => {
  await page.getByLabel('Go to Trades').click()
  const content = page.getByText('Open orders', { exact: true }).first()
  const expectTab = (name: RegExp) => page.getByRole('tab', { name, selected: true }).waitFor()
  await expectTab(/^Orders/)
  const lift = await drag(page, page.locator('body'), 0.4, 0.6, true)
  await lift()
  await expectTab(/^Orders/)
  await content.waitFor()
  const liftAgain = await drag(page, page.locator('body'), 0.8, 0.3)
  await liftAgain()
  await expectTab(/^Positions/)
})
