/*
 * Checks on small windows that what moves money can be read and reached. One journey types an
 * amount and then goes through window sizes with and without a keyboard. The other switches to
 * German, narrows the window, and looks on several pages for cut texts and for buttons beyond the
 * edge.
 */
import { expect, vi } from 'vitest'
import { press } from './account'
import { journey } from './journey'

/**
 * The lower heights stand for what a keyboard leaves: 360 of 640 when upright, 170 of 360 when
 * turned. The names appear in the message when a check fails.
 */
const WINDOWS = {
  'upright, without the keyboard': { width: 360, height: 640 },
  'upright, with the keyboard': { width: 360, height: 360 },
  'turned, without the keyboard': { width: 640, height: 360 },
  'turned, with the keyboard': { width: 640, height: 170 },
}

journey(
  'an amount typed on a small phone stays whole, and its button in reach',
  { user: 'maya' },
  async ({ page }) => {
    await page.setViewportSize(WINDOWS['upright, without the keyboard'])
    await page.goto('/goToPair/BTC/USD')
    await press(page, 'Buy')
    const amount = page.getByLabel('BTC amount')
    await amount.tap()
    await page.setViewportSize(WINDOWS['upright, with the keyboard'])
    // Typed key by key, so the field handles each digit by itself and must keep all eight
    // decimals.
    await amount.pressSequentially('0.00123456', { delay: 30 })
    expect(await amount.inputValue()).toBe('0.00123456')
    for (const [name, size] of Object.entries(WINDOWS)) {
      await page.setViewportSize(size)
      for (const part of [amount, page.getByRole('button', { name: 'Buy BTC', exact: true })]) {
        // The panel takes its time to move.
        await vi.waitFor(async () => {
          // What isn't visible has no box, and then the check fails and is tried again. At a
          // height of 170, a button 44 high fits from 120, where it ends at 164, but not from 130.
          const box = await part.boundingBox()
          expect(box && box.y >= 0 && box.y + box.height <= size.height, name).toBe(true)
        }, 10_000)
      }
    }
  },
)

/** A phone that shows letters and all else half as large again. */
const ENLARGED = { width: 260, height: 563 }

/**
 * Runs inside the page, so it can use nothing else from this module. Of prices and parts of
 * buttons it takes the innermost elements that show a currency sign or a German word for buying,
 * selling or paying in or out. Text 90 wide in a box of 84 counts as cut.
 */
const findCutTexts = () =>
  [...document.querySelectorAll<HTMLElement>('[data-testid=price], [role=button] *')]
    .filter(
      ({ children, textContent }) => !children.length && /[$€]|^(Ver)?[Kk]aufen$|zahlen$/.test(textContent),
    )
    .filter(({ scrollWidth, clientWidth }) => scrollWidth > clientWidth)
    .map(({ textContent }) => textContent)

journey(
  'large letters and long words cut no price and no button that moves money',
  { user: 'maya' },
  async ({ page }) => {
    await page.goto('/goToLanguageSelect')
    await page.getByText('Deutsch').click()
    await page.getByText('Märkte').first().waitFor()
    // At one and a half times the size, a width of 260 fills a screen of 390.
    await page.setViewportSize(ENLARGED)
    for (const [path, sign] of [
      ['/', 'Einzahlen'],
      ['/goToBalances', 'Auszahlen'],
      ['/goToBalances/spot', 'Auszahlen'],
      ['/goToPair/BTC/EUR', 'Verkaufen'],
    ] as const) {
      await page.goto(path)
      const button = page.getByRole('button', { name: sign, exact: true })
      await button.waitFor()
      // Without this wait, a page whose amounts haven't arrived yet would pass the search for cut
      // texts.
      await page.getByText(/[$€]/).filter({ visible: true }).first().waitFor()
      expect(await page.evaluate(findCutTexts), path).toEqual([])
      const box = await button.boundingBox()
      expect(box && box.x >= 0 && box.x + box.width <= ENLARGED.width, path).toBe(true)
    }
  },
)
