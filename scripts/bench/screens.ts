import type { Browser, Page } from 'playwright-core'
import type { Sandbox } from '../../apps/sandbox/createSandbox'
import { openSignIn, press, signIn } from '../../e2e/account'
import { bringBusyDay, bringLargeAccount } from './busyDay'
import { median } from './median'
import { report } from './report'

const LEAST_FRAMES = 55
const MOST_WORK = 0.5
const MOST_MS_TO_FIGURES = 300
const MOST_MS_PER_KEY = 50
const SECONDS = 5

/** Frames a second, and the share of the time in which the page is at work, while a finger scrolls up and down. */
async function measureScrolling(page: Page, name: string) {
  const devTools = await page.context().newCDPSession(page)
  await devTools.send('Performance.enable')
  const readWork = async () => {
    const { metrics } = await devTools.send('Performance.getMetrics')
    return metrics.find(metric => metric.name === 'TaskDuration')?.value ?? NaN
  }
  const before = await readWork()
  const frames = page.evaluate(async seconds => {
    const end = performance.now() + seconds * 1000
    let count = 0
    for (; performance.now() < end; count++) await new Promise(requestAnimationFrame)
    return count / seconds
  }, SECONDS)
  const scroll = { x: 190, y: 500, speed: 1500, gestureSourceType: 'touch' } as const
  for (const yDistance of [-1800, -1800, 900]) {
    await devTools.send('Input.synthesizeScrollGesture', { ...scroll, yDistance })
  }
  const [perSecond, work] = [await frames, ((await readWork()) - before) / SECONDS]
  const figure = `${perSecond.toFixed(0)} frames a second, ${(work * 100).toFixed(0)} % at work`
  report(name, figure, perSecond >= LEAST_FRAMES && work <= MOST_WORK)
}

/** From the press on a market in the list to the frame that shows its figures, by the page's clock: the click below ends later. */
async function measureOpening(page: Page) {
  const times: number[] = []
  for (let round = 0; round < 5; round++) {
    await page.getByTestId('price').first().waitFor()
    await page.waitForTimeout(1000)
    const begin = page.evaluate(
      () =>
        new Promise<number>(resolve => {
          addEventListener('click', event => resolve(event.timeStamp), { capture: true, once: true })
        }),
    )
    const end = page.waitForFunction<unknown>(
      () =>
        document.body.textContent?.includes('24h low') &&
        new Promise<number>(resolve => setTimeout(() => resolve(performance.now()))),
    )
    await page.getByTestId('price').first().click()
    times.push(Number(await (await end).jsonValue()) - (await begin))
    await page.goBack()
  }
  const time = median(times)
  report('A market’s first figures', `${time.toFixed(0)} ms`, time <= MOST_MS_TO_FIGURES)
}

/** From a key press to the frame that shows it. */
async function measureTyping(page: Page) {
  await press(page, 'Buy')
  const field = page.getByLabel('BTC amount')
  await field.fill('')
  const times = page.evaluate(
    () =>
      new Promise<number[]>(resolve => {
        const durations: number[] = []
        new PerformanceObserver(list => {
          for (const entry of list.getEntries()) if (entry.name === 'keydown') durations.push(entry.duration)
        }).observe({ type: 'event', durationThreshold: 16 } as PerformanceObserverInit)
        setTimeout(() => resolve(durations), 4000)
      }),
  )
  await field.pressSequentially('0.12345678', { delay: 200 })
  // Keys that took less than a frame are not told of.
  const slowest = Math.max(16, ...(await times))
  report('Slowest key in the order ticket', `${slowest.toFixed(0)} ms`, slowest <= MOST_MS_PER_KEY)
}

/** How screens keep up with 500 prices and 100 order books a second, and with a large account. */
export async function benchScreens(browser: Browser, { url }: Sandbox) {
  const context = await browser.newContext({
    baseURL: url,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    permissions: ['local-network-access'],
  })
  const page = await context.newPage()
  await bringBusyDay(page)
  await bringLargeAccount(page)
  const show = async (path: string, text: string) => {
    await page.goto(path)
    await page.getByText(text).first().click()
    await page.waitForTimeout(2000)
  }

  console.log('\nWith 500 prices and 100 order books a second')
  await page.goto('/')
  await openSignIn(page)
  await signIn(page, 'maya', 'sunny-market-42!')
  await press(page, 'Skip')
  await show('/', 'Spot & margin')
  await measureScrolling(page, 'The list of markets')
  await show('/', 'Spot & margin')
  await measureOpening(page)
  await show('/goToPair/BTC/USD', 'Order book')
  await measureScrolling(page, 'An open market')
  await show('/goToPair/BTC/USD', 'Order book')
  await measureTyping(page)
  await show('/goToTrades', 'Positions (')
  await measureScrolling(page, 'More than 50 positions')
  await page.goto('/')
  await page.getByLabel('Go to Balances').click()
  await page
    .getByRole('button', { name: /history/i })
    .first()
    .click()
  await page.waitForTimeout(2000)
  await measureScrolling(page, 'A history of 10,000 entries')
  await context.close()
}
