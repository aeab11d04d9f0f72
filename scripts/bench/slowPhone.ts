import type { Browser, Page } from 'playwright-core'
import type { Sandbox } from '../../apps/sandbox/createSandbox'
import { median } from './median'

const ROUNDS = 5
const TIMES_SLOWER = 6
const MOST_MS_TO_PRICE = 4500
const MOST_MS_TO_WAY_BACK = 1000
const MOST_MS_TO_FIGURES = 3500

/** 4G with a weak signal. */
const LINE = { offline: false, latency: 150, downloadThroughput: 1.6e6 / 8, uploadThroughput: 750e3 / 8 }

/** Gives the page a cheap phone's processor, and what the phone has for a line. */
async function slowDown(page: Page) {
  const devTools = await page.context().newCDPSession(page)
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: TIMES_SLOWER })
  await devTools.send('Network.enable')
  await devTools.send('Network.emulateNetworkConditions', LINE)
}

/** The first visit: to the first price, then from the press on it to a way back and to the market's figures. */
async function visit(browser: Browser, baseURL: string) {
  const context = await browser.newContext({
    baseURL,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
  })
  const page = await context.newPage()
  await slowDown(page)
  await page.goto('/', { waitUntil: 'commit' })
  const price = await page.waitForFunction(
    () => document.querySelector('[data-testid="price"]')?.textContent && performance.now(),
  )
  const toPrice = Number(await price.jsonValue())

  const begin = performance.now()
  const since = () => performance.now() - begin
  await page.getByTestId('price').first().click()
  const [toWayBack, toFigures] = await Promise.all([
    page.getByRole('button', { name: 'Back' }).last().waitFor().then(since),
    page.getByText('24h low').first().waitFor().then(since),
  ])
  await context.close()
  return { toPrice, toWayBack, toFigures }
}

/** What somebody with a cheap phone and a weak line waits for. */
export async function benchSlowPhone(browser: Browser, { url }: Sandbox) {
  const visits: Awaited<ReturnType<typeof visit>>[] = []
  for (let round = 0; round < ROUNDS; round++) visits.push(await visit(browser, url))

  console.log(`\nOn a processor ${TIMES_SLOWER} times slower, on 4G with a weak signal`)
  const report = (name: string, times: number[], most: number) => {
    const time = median(times)
    const verdict = time > most ? 'slower than meant' : ''
    console.log(`${name.padEnd(34)}${`${time.toFixed(0)} ms`.padEnd(34)}${verdict}`.trimEnd())
  }
  report(
    'First live price',
    visits.map(({ toPrice }) => toPrice),
    MOST_MS_TO_PRICE,
  )
  report(
    'First market, a way back',
    visits.map(({ toWayBack }) => toWayBack),
    MOST_MS_TO_WAY_BACK,
  )
  report(
    'First market, its figures',
    visits.map(({ toFigures }) => toFigures),
    MOST_MS_TO_FIGURES,
  )
}
