import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { chromium, type Browser } from 'playwright-core'
import { run } from '../scripts/run'

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome']
const MAC_APPS = ['Chromium', 'Google Chrome'].map(name => `/Applications/${name}.app/Contents/MacOS/${name}`)

const onPath = () =>
  (process.env.PATH ?? '').split(delimiter).flatMap(folder => NAMES.map(name => join(folder, name)))

/** The one named in CHROMIUM, those that are installed, and the one that playwright fetched. */
const findAll = () =>
  [process.env.CHROMIUM ?? '', ...onPath(), ...MAC_APPS, chromium.executablePath()].filter(existsSync)

const MISSING = `No Chromium runs here. Install one with "apt install chromium" (Debian),
"brew install --cask chromium" (macOS) or "npx playwright-core install chromium" (everywhere),
or name one: CHROMIUM=/path/to/chromium npm test`

/** Playwright's own list, as a second one takes the place of the first … */
const UNWANTED = `AvoidCorsURLLoaderRestartOnRedirect AvoidUnnecessaryBeforeUnloadCheckSync DestroyProfileOnBrowserClose
  HttpsFirstBalancedModeAutoEnable HttpsUpgrades LensOverlay MediaRouter NetworkTimeServiceQuerying OptimizationHints
  PaintHolding PreconnectToSearch SuppressFullscreenFromUnfocusedView ThirdPartyStoragePartitioning`
/** … and the panels of an address bar that nobody sees. They take as long to load as the app does, for each page anew. */
const PANELS = 'AimEnabled WebUIOmniboxAimPopup WebUIOmniboxFullPopup WebUIOmniboxPopup'

const args = [
  // Its camera sees a test picture. Pages ask for it as usual.
  '--use-fake-device-for-media-stream',
  `--disable-features=${`${UNWANTED} ${PANELS}`.split(/\s+/).join()}`,
]

/** Starts the first browser that runs: some systems have a command of that name which only says how to install it. */
export async function launchChromium(): Promise<Browser> {
  let cause: unknown
  for (const executablePath of findAll()) {
    try {
      return await chromium.launch({ executablePath, args })
    } catch (error) {
      cause = error
    }
  }
  throw new Error(MISSING, { cause })
}

const doesRun = () =>
  launchChromium().then(
    async browser => {
      await browser.close()
      return true
    },
    () => false,
  )

const INSTALLERS = [
  { command: 'playwright-core install --no-shell chromium', isAllowed: () => true },
  {
    command: 'apt-get update -qq && apt-get install -y -qq --no-install-recommends chromium',
    isAllowed: () => process.getuid?.() === 0 && existsSync('/etc/debian_version'),
  },
]

/** Gets a browser where none runs. Whether that worked shows when one is launched. */
export async function installChromium(): Promise<void> {
  for (const { command, isAllowed } of INSTALLERS) {
    if (await doesRun()) return
    if (!isAllowed()) continue
    console.log(`Getting a browser for the journeys with ${command.split(' ', 1)[0]} …`)
    await run(command, { env: { DEBIAN_FRONTEND: 'noninteractive' } })
  }
}
