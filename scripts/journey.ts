/*
 * Builds the web app and installs Chromium side by side, then plays the named journeys, or all
 * without a name; a failed build skips them.
 */
import { installChromium } from '../e2e/chromium'
import { buildWeb } from './buildWeb'
import { quote, run } from './run'

const named = process.argv.slice(2).map(quote).join(' ')

console.log('Building the web app, if it changed …')
const [build] = await Promise.all([buildWeb(), installChromium()])
if (!build.ok) console.error(build.output)
const played = build.ok && (await run(`vitest run --project journeys ${named}`, { live: true }))
process.exitCode = played && played.ok ? 0 : 1
