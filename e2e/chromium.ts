import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { chromium } from 'playwright-core'

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome']
const MAC_APPS = ['Chromium', 'Google Chrome'].map(name => `/Applications/${name}.app/Contents/MacOS/${name}`)

const onPath = () =>
  (process.env.PATH ?? '').split(delimiter).flatMap(folder => NAMES.map(name => join(folder, name)))

/** The browser for the journeys: the one named in CHROMIUM, an installed one, or the one that playwright fetched. */
export const findChromium = () =>
  [process.env.CHROMIUM ?? '', ...onPath(), ...MAC_APPS, chromium.executablePath()].find(existsSync)

export const CHROMIUM_MISSING = `No Chromium found for the journeys. Install it with "apt install chromium" (Debian),
"brew install --cask chromium" (macOS) or "npx playwright-core install chromium" (everywhere),
or name one: CHROMIUM=/path/to/chromium npm test`

export const launchChromium = () => {
  const executablePath = findChromium()
  if (!executablePath) throw new Error(CHROMIUM_MISSING)
  // Chromium refuses to run its own sandbox for root, as whom CI runs.
  return chromium.launch({ executablePath, chromiumSandbox: process.getuid?.() !== 0 })
}
