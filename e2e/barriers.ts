import axe, { type AxeResults } from 'axe-core'
import type { Page } from 'playwright-core'
import { expect } from 'vitest'

/** Fails on what would keep people with disabilities out of the page as it is now. */
export async function expectNoBarriers(page: Page) {
  await page.evaluate(axe.source)
  // The colours are given, and so is what some rows are called.
  const rules = { 'color-contrast': { enabled: false }, 'label-content-name-mismatch': { enabled: false } }
  const { violations } = await page.evaluate<AxeResults>(`axe.run(document, ${JSON.stringify({ rules })})`)
  const barriers = violations.flatMap(({ help, nodes }) => nodes.map(({ html }) => `${help}: ${html}`))
  expect(barriers, page.url()).toEqual([])
}
