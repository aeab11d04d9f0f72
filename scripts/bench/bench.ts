/*
 * Compares how soon a first visit shows text in the real app and in an almost empty one, each
 * built here and served by its own sandbox. The browser and the real app's sandbox then serve the
 * slow-phone, screen and large-account benchmarks, so both close only at the end. A slow start
 * merely warns; the exit code follows the feed benchmark alone.
 */
import { resolve } from 'node:path'
import type { Browser } from 'playwright-core'
import { createSandbox } from '../../apps/sandbox/createSandbox'
import { installChromium, launchChromium } from '../../e2e/chromium'
import { buildWeb, WEB_ROOT } from '../buildWeb'
import { ROOT } from '../run'
import { benchFeeds } from './feeds'
import { benchLargeAccount } from './largeScreens'
import { median } from './median'
import { benchScreens } from './screens'
import { benchSlowPhone } from './slowPhone'

const RUNS = 15
const MOST_TIMES_SLOWER = 3
const EMPTY_ROOT = resolve(ROOT, 'dist/empty-app')

const SUBJECTS = [
  { name: 'Empty app, first text', root: EMPTY_ROOT, awaited: '#root div' },
  { name: 'Zim, first live price', root: WEB_ROOT, awaited: '[data-testid="price"]' },
]

/** Milliseconds from the navigation until the awaited element has a text, for a user who comes for the first time. */
async function measureStart(browser: Browser, url: string, awaited: string): Promise<number> {
  // A new context has no cache or storage, so each measurement stays a first visit.
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true })
  const page = await context.newPage()
  await page.goto(url, { waitUntil: 'commit' })
  // An empty text is falsy and keeps the wait going. The time is read inside the page, whose clock
  // starts with the navigation, so the way back to this script doesn't count.
  const shown = await page.waitForFunction(
    selector => document.querySelector(selector)?.textContent && performance.now(),
    awaited,
  )
  const milliseconds = Number(await shown.jsonValue())
  await context.close()
  return milliseconds
}

/**
 * Runs to its end before the builds start, which would otherwise compete for the processor.
 */
const areFeedsFast = benchFeeds()

// Both builds are already under way when the loop awaits the first.
for (const build of [
  buildWeb(),
  buildWeb({ from: resolve(import.meta.dirname, 'empty-app'), to: EMPTY_ROOT }),
]) {
  const { ok, output } = await build
  if (!ok) throw new Error(output)
}

await installChromium()
const browser = await launchChromium()
const candidates = await Promise.all(
  SUBJECTS.map(async subject => ({
    ...subject,
    sandbox: await createSandbox({ webRoot: subject.root }),
    times: [] as number[],
  })),
)
// One after the other in each round, so that whatever else the machine does slows both. The first round warms up.
for (let round = 0; round <= RUNS; round++) {
  for (const { sandbox, awaited, times } of candidates) {
    const time = await measureStart(browser, sandbox.url, awaited)
    // Round 0 is dropped: 16 rounds leave 15 times for each candidate.
    if (round) times.push(time)
  }
}
/**
 * Relies on the order of `SUBJECTS`, as does `candidates[1]` below: the empty app comes first.
 */
const [empty = NaN, app = NaN] = candidates.map(({ times }) => median(times))
for (const { name, times } of candidates) {
  console.log(
    `${name.padEnd(24)}${median(times).toFixed(0).padStart(5)} ms   fastest ${Math.min(...times).toFixed(0)} ms`,
  )
}
/**
 * With medians of 200 ms and 500 ms this is 2.5, which stays below the warning.
 */
const ratio = app / empty
console.log(`\n${ratio.toFixed(2)} times the empty app`)
if (ratio > MOST_TIMES_SLOWER) {
  console.warn(
    `That is slow: at most ${MOST_TIMES_SLOWER} times were meant. See what came to the start since.`,
  )
}
await benchSlowPhone(browser, candidates[1]!.sandbox)
await benchScreens(browser, candidates[1]!.sandbox)
await benchLargeAccount(browser, candidates[1]!.sandbox)
await Promise.all([browser.close(), ...candidates.map(({ sandbox }) => sandbox.close())])

process.exitCode = areFeedsFast ? 0 : 1
