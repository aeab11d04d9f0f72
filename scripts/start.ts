import { buildWeb, WEB_ROOT } from './buildWeb'

console.log('Building the web app, if it changed …')
const { ok, output } = await buildWeb()
if (ok) {
  process.env.WEB_ROOT = WEB_ROOT
  await import('../apps/sandbox/main')
} else {
  console.error(output)
  process.exitCode = 1
}
