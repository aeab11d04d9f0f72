import { mkdirSync, writeFileSync } from 'node:fs'
import type { Browser, Page } from 'playwright-core'
import { createSandbox } from '../apps/sandbox/createSandbox'
import { enter, press } from '../e2e/account'
import { installChromium, launchChromium } from '../e2e/chromium'
import { buildWeb, WEB_ROOT } from './buildWeb'
import { ROOT } from './run'

/** Draws the picture at the top of the README, in light and in dark: `npm run screens`. */
const FOLDER = `${ROOT}/docs/screens`
const PHONE = { width: 390, height: 844 }
const GAP = 36

type Theme = 'light' | 'dark'

/** What the three phones show, from left to right. */
const SCREENS: readonly ((page: Page) => Promise<unknown>)[] = [
  async page => {
    await page.goto('/goToPair/BTC/USD')
    await page
      .frameLocator('iframe[title="Market chart"]')
      .getByText('Vol', { exact: true })
      .waitFor({ timeout: 60_000 })
  },
  async page => {
    await page.goto('/goToPair/ETH/USD')
    await press(page, 'Buy')
    await page.getByLabel('ETH amount').last().fill('0.25')
    await page
      .getByRole('button', { name: /^Buy ETH/ })
      .last()
      .click()
    await page.getByRole('button', { name: 'Swipe to confirm' }).waitFor()
  },
  async page => {
    await page.goto('/goToBalances')
    await page.getByText('Bitcoin').first().waitFor()
  },
]

async function photograph(
  browser: Browser,
  url: string,
  theme: Theme,
  exchange: Parameters<typeof enter>[0]['exchange'],
) {
  const context = await browser.newContext({
    baseURL: url,
    viewport: PHONE,
    deviceScaleFactor: 2,
    hasTouch: true,
    isMobile: true,
    colorScheme: theme,
    permissions: ['local-network-access'],
  })
  const page = await context.newPage()
  await enter({ page, exchange }, 'maya')
  const pictures: string[] = []
  for (const show of SCREENS) {
    await show(page)
    // Charts and numbers still move in.
    await page.waitForTimeout(3000)
    pictures.push((await page.screenshot()).toString('base64'))
  }
  await context.close()
  return pictures
}

/** The pictures in a row, each in the frame of a phone. */
async function compose(browser: Browser, pictures: readonly string[], theme: Theme): Promise<Buffer> {
  const frame = theme === 'light' ? '#d6d6de' : '#3b3b46'
  const viewport = { width: (PHONE.width + GAP) * SCREENS.length + GAP, height: PHONE.height + 2 * GAP }
  const page = await browser.newPage({ viewport })
  const phones = pictures.map(picture => `<img src="data:image/png;base64,${picture}">`).join('')
  await page.setContent(`<style>
    body { margin: 0; padding: ${GAP}px; display: flex; gap: ${GAP}px }
    img { width: ${PHONE.width}px; border-radius: 40px; outline: 6px solid ${frame} }
  </style>${phones}`)
  return page.screenshot({ omitBackground: true })
}

const build = await buildWeb()
if (!build.ok) throw new Error(build.output)
mkdirSync(FOLDER, { recursive: true })
await installChromium()
const browser = await launchChromium()
for (const theme of ['light', 'dark'] as const) {
  const sandbox = await createSandbox({ port: 0, seed: 'screens', webRoot: WEB_ROOT })
  const pictures = await photograph(browser, sandbox.url, theme, sandbox)
  writeFileSync(`${FOLDER}/${theme}.png`, await compose(browser, pictures, theme))
  await sandbox.close()
}
await browser.close()
