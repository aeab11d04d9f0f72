import { existsSync } from 'node:fs'
import { join } from 'node:path'
import type { Browser, Page } from 'playwright-core'
import { afterAll, beforeAll, expect, it } from 'vitest'
import { createSandbox, type Sandbox } from '../apps/sandbox/createSandbox'
import { WEB_ROOT } from '../scripts/buildWeb'
import { ROOT } from '../scripts/run'
import { enter } from './account'
import { expectNoBarriers } from './barriers'
import { launchChromium } from './chromium'

let browser: Browser
beforeAll(async () => {
  browser = await launchChromium()
})
afterAll(() => browser?.close())

/** An exchange that can be stopped and started again at the same address, after what `prepareStop` has to do. */
async function openExchange(prepareStop: () => Promise<unknown>) {
  const open = (port: number) => createSandbox({ port, seed: 'journey', webRoot: WEB_ROOT })
  let sandbox: Sandbox | undefined = await open(0)
  const { url } = sandbox
  return {
    url,
    wasDown: false,
    get isDown() {
      return !sandbox
    },
    /** What it has written to its users, oldest first. */
    get mails() {
      return sandbox?.mails ?? []
    },
    /** What it was asked since it runs, oldest first. */
    get requests() {
      return sandbox?.requests ?? []
    },
    /** Puts a fault in or takes it away. */
    change: (faults: Parameters<Sandbox['setFaults']>[0]) => sandbox?.setFaults(faults),
    get accounts() {
      return sandbox?.accounts ?? []
    },
    /** What the user's authenticator app shows. */
    codeOf: (username: string) => sandbox?.codeOf(username),
    async stop() {
      if (!this.wasDown) await prepareStop()
      this.wasDown = true
      await this.close()
    },
    async close() {
      await sandbox?.close()
      sandbox = undefined
    },
    async start() {
      sandbox = await open(Number(new URL(url).port))
    },
  }
}

type Exchange = Awaited<ReturnType<typeof openExchange>>

/** Each page is one. As it allows no notifications, the app doesn't invite to them either. */
export const phone = {
  viewport: { width: 390, height: 844 },
  hasTouch: true,
  isMobile: true,
  permissions: ['local-network-access', 'clipboard-write'],
}

/**
 * Hands out the app itself while the exchange is down, as a phone does that has it installed. Only then, as a page whose
 * requests are caught loads and translates the whole app anew each time.
 */
const installApp = (page: Page, exchange: Exchange) =>
  page.route(`${exchange.url}/**`, route => {
    const { pathname } = new URL(route.request().url())
    const path = join(WEB_ROOT, pathname === '/' ? 'index.html' : pathname)
    return exchange.isDown && existsSync(path) ? route.fulfill({ path }) : route.continue()
  })

/** What the browser itself says about a server that is gone; no app can keep it from that. */
const CONNECTION_LOST = /net::ERR_|^WebSocket connection to .* failed/

/** What the browser itself says about a sign-in that the exchange refuses. */
const REFUSED = 'Failed to load resource: the server responded with a status of 401 (Unauthorized)'

interface Setting {
  /** A demo account, which has just signed in when the journey begins. Without one nobody has, and no page is open. */
  user?: string
  /** How many sign-ins the exchange refuses. */
  refusals?: number
  /** What else the browser itself says about answers that belong to the journey. */
  expected?: RegExp
}

export type Scene = { page: Page; exchange: Exchange }

type Play = (scene: Scene) => Promise<void>

/** Wherever a journey ends, others must be able to follow. */
const checkBarriers = async (page: Page) => {
  if (!page.isClosed() && (await page.locator('#root').count())) await expectNoBarriers(page)
}

/**
 * A user's way through the app, on a phone of their own and with an exchange of their own.
 * It fails on any warning or error in the console too, but for the sign-ins that are refused on the way, and when it ends
 * where people with disabilities are kept out.
 *
 *   journey('a deposit …', { user: 'maya' }, async ({ page }) => { … })
 */
export function journey(title: string, play: Play): void
export function journey(title: string, setting: Setting, play: Play): void
export function journey(title: string, ...rest: [Play] | [Setting, Play]) {
  const [setting, play]: [Setting, Play] = rest.length === 1 ? [{}, ...rest] : rest
  const { user, refusals = 0, expected } = setting
  it.concurrent(title, async () => {
    const exchange = await openExchange(() => installApp(page, exchange))
    const context = await browser.newContext({ baseURL: exchange.url, ...phone })
    const page = await context.newPage()
    const complaints: string[] = []
    page.on('pageerror', error => complaints.push(error.stack ?? error.message))
    page.on('console', message => {
      if (!['warning', 'error'].includes(message.type())) return
      if (exchange.wasDown && CONNECTION_LOST.test(message.text())) return
      if (expected?.test(message.text())) return
      complaints.push(message.text())
    })
    try {
      if (user) await enter({ page, exchange }, user)
      await play({ page, exchange })
      await checkBarriers(page)
      expect(complaints, 'complaints in the console').toEqual(Array(refusals).fill(REFUSED))
    } catch (error) {
      const picture = `${ROOT}/dist/journeys/${title.replace(/\W+/g, '-')}.png`
      // What went wrong may be behind a page that is closed already.
      await page.screenshot({ path: picture }).catch(() => undefined)
      if (error instanceof Error) error.message += `\n\nScreenshot: ${picture}\n${complaints.join('\n')}`
      throw error
    } finally {
      // A request that is still caught has nobody to answer any more.
      await Promise.all(context.pages().map(open => open.unrouteAll({ behavior: 'ignoreErrors' })))
      await context.close()
      await exchange.close()
    }
  })
}
