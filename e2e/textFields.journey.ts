/*
 * Types into the fields of the gallery as a user would, key by key, and checks the value, the
 * caret or the layout that results. The caret is set through placeCaret, and what follows goes to
 * the keyboard and thus to wherever the field has left the caret.
 */
import type { Locator } from 'playwright-core'
import { expect } from 'vitest'
import { journey } from './journey'

/**
 * Start and end are the same, so nothing is selected. Places count the characters shown, with
 * blanks and dashes.
 */
const placeCaret = (field: Locator, place: number) =>
  field.evaluate((element: HTMLInputElement, at) => element.setSelectionRange(at, at), place)

journey('a masked number can be corrected in its middle', async ({ page }) => {
  await page.goto('/gallery?section=Inputs')
  const number = page.getByLabel('Social-security number').first()
  await number.pressSequentially('123956789')
  // The field shows 123 - 95 - 6789, and place 7 is right behind the 9. Backspace takes the 9, and
  // the 4 goes in its stead.
  await placeCaret(number, 7)
  await page.keyboard.press('Backspace')
  await page.keyboard.type('4')
  expect(await number.inputValue()).toBe('123 - 45 - 6789')
  // Across the blanks between two groups.
  await placeCaret(number, 6)
  // Place 6 is before the 4, so Backspace skips the separator and takes the 3. With 03 typed there
  // the digits are 1203456789, of which the mask keeps nine and drops the last.
  await page.keyboard.press('Backspace')
  await page.keyboard.type('03')
  expect(await number.inputValue()).toBe('120 - 34 - 5678')
})

journey('an amount goes on where the user writes after a key was refused', async ({ page }) => {
  await page.goto('/gallery?section=Inputs')
  const amount = page.getByLabel('Amount in euros').first()
  await amount.pressSequentially('15')
  await placeCaret(amount, 1)
  // The x is refused and must leave the caret behind the 1. Had it jumped to the end, the result
  // would be 15234.
  await page.keyboard.type('x234')
  expect(await amount.inputValue()).toBe('12345')
})

journey('fields side by side keep their places while long texts are typed', async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 700 })
  await page.goto('/gallery?section=Group')
  for (const name of ['Postcode', 'City']) {
    const field = page.getByLabel(name).first()
    await field.pressSequentially('Llanfairpwllgwyngyll')
    const scrolled = await field.evaluate(element => {
      let distance = 0
      // Typing can make the browser scroll any box around the field to show the caret. The sum
      // over its ancestors is 0 only when none has moved sideways.
      for (let view = element.parentElement; view; view = view.parentElement) distance += view.scrollLeft
      return distance
    })
    expect(scrolled, name).toBe(0)
  }
})

journey('a field of several lines grows with its text', async ({ page }) => {
  await page.goto('/gallery?section=Inputs')
  const reason = page.getByLabel('Reason').first()
  const measure = () => reason.evaluate(({ clientHeight, scrollHeight }) => ({ clientHeight, scrollHeight }))
  const before = await measure()
  await reason.press('Control+End')
  await page.keyboard.type(
    '\nThe order was placed by mistake, and nobody wants to see it filled at this price.',
  )
  const after = await measure()
  expect(after.clientHeight).toBeGreaterThanOrEqual(before.clientHeight + 48)
  // Equal heights mean that the whole text is visible and nothing scrolls within the field.
  expect(after.scrollHeight).toBe(after.clientHeight)
})
