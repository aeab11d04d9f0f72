/*
 * Narrows the window step by step and measures whether the visible first part of a shortened
 * address ends exactly where one of its characters does.
 */
import { expect } from 'vitest'
import { journey } from './journey'

journey('an address cut in its middle shows no blank that it does not have', async ({ page }) => {
  await page.goto('/gallery?section=List item')
  const end = page.locator('[data-end]').first()
  await end.waitFor()
  for (const width of [390, 360, 330, 300]) {
    await page.setViewportSize({ width, height: 700 })
    await page.waitForTimeout(200)
    const gap = await end.evaluate(({ previousElementSibling: start }) => {
      const range = document.createRange()
      const text = start?.firstChild
      // Without a text there is no gap to measure, and undefined fails the comparison below.
      if (!start || !text) return undefined
      const { right } = start.getBoundingClientRect()
      const edges = [...(text.textContent ?? '')].map((_, index) => {
        range.setStart(text, index)
        range.setEnd(text, index + 1)
        return range.getBoundingClientRect().right
      })
      // With the box ending at 200 and characters ending at 192, 199.8 and 208, the gap is 0.2 and
      // passes.
      return Math.min(...edges.map(edge => Math.abs(right - edge)))
    })
    expect(gap, `${width} wide`).toBeLessThan(0.5)
  }
})
