import { readPort } from '../apps/sandbox/readPort'
import { buildWeb, WEB_ROOT } from './buildWeb'

// Whoever named a wrong one learns it before the build.
readPort()

console.log('Building the web app, if it changed …')
const { ok, output } = await buildWeb()
if (ok) {
  process.env.WEB_ROOT = WEB_ROOT
  await import('../apps/sandbox/main')
} else {
  console.error(output)
  process.exitCode = 1
}
