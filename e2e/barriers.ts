import axe, { type AxeResults } from 'axe-core'
import type { Page } from 'playwright-core'
import { expect } from 'vitest'

const PATIENCE_IN_MS = 5000

async function findBarriers(page: Page) {
  // The colours are given, and so is what some rows are called.
  const rules = { 'color-contrast': { enabled: false }, 'label-content-name-mismatch': { enabled: false } }
  // All that is no barrier takes longer to describe than to find.
  const options = { rules, resultTypes: ['violations'], selectors: false }
  const { violations } = await page.evaluate<AxeResults>(`axe.run(document, ${JSON.stringify(options)})`)
  return violations.flatMap(({ help, nodes }) => nodes.map(({ html }) => `${help}: ${html}`))
}

/** Fails on what would keep people with disabilities out of the page. What is still on its way has a moment to arrive. */
export async function expectNoBarriers(page: Page) {
  await page.evaluate(axe.source)
  const end = Date.now() + PATIENCE_IN_MS
  let barriers = await findBarriers(page)
  while (barriers.length && Date.now() < end) {
    await page.waitForTimeout(500)
    barriers = await findBarriers(page)
  }
  expect(barriers, page.url()).toEqual([])
}
