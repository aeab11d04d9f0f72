import type { Browser, Page } from 'playwright-core'
import type { Sandbox } from '../../apps/sandbox/createSandbox'
import { createUser } from '../../apps/sandbox/testing/createUser'
import { openSignIn, press, signIn } from '../../e2e/account'
import { enlargeAccount } from './largeAccount'
import { median } from './median'
import { report } from './report'

const ROUNDS = 3
const MOST_TIMES_SLOWER = 2
const MOST_FROZEN_MS = 200
const REST_IN_MS = 3000
/** For which a screen is watched once it is open. */
const WATCHED_MS = 3000

interface Subject {
  name: string
  /** Goes to where the next press opens the screen. */
  prepare: (page: Page) => Promise<unknown>
  open: (page: Page) => Promise<unknown>
  /** Selects the first of its contents. */
  content: string
}

const openTab = (name: string) => (page: Page) => page.getByLabel(`Go to ${name}`).click()
const start = (page: Page) => page.goto('/')

const SUBJECTS: readonly Subject[] = [
  {
    name: 'Balances',
    prepare: start,
    open: openTab('Balances'),
    content: '[data-testid^=assetAllocationPercentage]',
  },
  { name: 'Open orders', prepare: start, open: openTab('Trades'), content: '[data-testid^=OrderBuy]' },
  {
    name: 'A market',
    prepare: page => page.goto('/goToMarkets'),
    open: page => page.getByTestId('price').first().click(),
    content: 'text=24h low',
  },
  {
    name: 'Addresses',
    async prepare(page) {
      await page.goto('/goToBalances', { waitUntil: 'networkidle' })
      const openBitcoin = async () => {
        await page.getByText('Bitcoin', { exact: true }).last().click()
        await page.getByText('In spot').waitFor({ timeout: 10_000 })
      }
      // Its row moves down until the whole page has arrived, and a press meanwhile can miss it.
      await openBitcoin().catch(openBitcoin)
      await press(page, 'Withdraw')
      await page.getByText('Choose a network').waitFor()
    },
    open: page => page.getByText('Bitcoin', { exact: true }).last().click(),
    content: '[data-end]',
  },
  {
    name: 'Messages',
    prepare: page => page.goto('/goToNotificationCenter'),
    open: page => page.getByRole('button', { name: /^More updates/ }).click(),
    // The screen below has such rows, too, but no way back.
    content: '[aria-label=Back] >> xpath=following::*[@aria-label="Close"]',
  },
]

/** An order and an address, from which those of the large account are made. */
async function fillAccount(sandbox: Sandbox) {
  const maya = await createUser(sandbox, 'maya')
  const order = { direction: 'buy', order_type: 'limit', fee_in_quote: true, pair: 'XRPUSD' }
  await maya.ask('POST', '/orders', { ...order, price: '0.9', volume: '20' }, 'trade')
  const info = { address: 'bc1qar0srrr7xfkvy5l643lydnw9re59gtzzwf5mdq' }
  const address = { name: 'Wallet', asset: 'XBT', asset_class: 'currency', method: 'Bitcoin', info }
  await maya.ask('POST', '/withdrawals/addresses', address, 'withdraw')
  await fetch(sandbox.url + sandbox.mails.at(-1)?.path)
}

/** Notes how long the page was too busy to answer a finger. */
const watchFreezes = (page: Page) =>
  page.addInitScript(() => {
    const observer = new PerformanceObserver(list => {
      for (const { duration } of list.getEntries()) {
        const { dataset } = document.documentElement
        dataset.frozen = String(Math.max(duration, Number(dataset.frozen ?? 0)))
      }
    })
    observer.observe({ type: 'longtask' })
  })

async function enter(browser: Browser, baseURL: string, prepare?: (page: Page) => Promise<void>) {
  const context = await browser.newContext({
    baseURL,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    permissions: ['local-network-access'],
  })
  const page = await context.newPage()
  await watchFreezes(page)
  await prepare?.(page)
  await page.goto('/')
  await openSignIn(page)
  await signIn(page, 'maya', 'sunny-market-42!')
  await press(page, 'Skip')
  return page
}

async function measure(page: Page, { prepare, open, content }: Subject) {
  await prepare(page)
  await page.waitForTimeout(REST_IN_MS)
  await page.evaluate(() => delete document.documentElement.dataset.frozen)
  const begin = performance.now()
  await open(page)
  await page.locator(content).first().waitFor()
  const opening = performance.now() - begin
  await page.mouse.move(190, 500)
  await page.mouse.wheel(0, 1e6)
  await page.waitForTimeout(WATCHED_MS)
  const frozen = await page.evaluate(() => Number(document.documentElement.dataset.frozen ?? 0))
  return { opening, frozen }
}

/** How screens bear the account of somebody who trades for a living, against a small one. */
export async function benchLargeAccount(browser: Browser, sandbox: Sandbox) {
  await fillAccount(sandbox)
  const small = await enter(browser, sandbox.url)
  const large = await enter(browser, sandbox.url, enlargeAccount)
  console.log('\nWith a large account, against a small one')
  for (const subject of SUBJECTS) {
    const times = { small: [] as number[], large: [] as number[], frozen: [] as number[] }
    // In turns, so that whatever else the machine does slows both.
    for (let round = 0; round < ROUNDS; round++) {
      times.small.push((await measure(small, subject)).opening)
      const { opening, frozen } = await measure(large, subject)
      times.large.push(opening)
      times.frozen.push(frozen)
    }
    const ratio = median(times.large) / median(times.small)
    const frozen = median(times.frozen)
    const figure = `${median(times.large).toFixed(0)} ms, ${ratio.toFixed(1)} times; frozen ${frozen.toFixed(0)} ms`
    report(subject.name, figure, ratio <= MOST_TIMES_SLOWER && frozen <= MOST_FROZEN_MS)
  }
  await Promise.all([small, large].map(page => page.context().close()))
}
