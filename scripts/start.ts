import { buildWeb, WEB_ROOT } from './buildWeb'
import { run } from './run'

console.log('Building the web app, if it changed …')
const build = await buildWeb()
if (!build.ok) {
  console.error(build.output)
  process.exit(1)
}
const { ok } = await run('tsx apps/sandbox/main.ts', { live: true, env: { WEB_ROOT } })
process.exitCode = ok ? 0 : 1
