import { readFileSync, statSync } from 'node:fs'
import { join } from 'node:path'
import { WEB_ROOT } from './buildWeb'
import type { Run } from './run'

/** A browser loads and compiles all of it before it can show anything. */
const MOST_KILOBYTES = 1250

/** Fails a web build whose page loads more at its start than it should. */
export function checkStartSize(build: Run): Run {
  if (!build.ok) return build
  const page = readFileSync(join(WEB_ROOT, 'index.html'), 'utf8')
  const scripts = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, path = '']) => join(WEB_ROOT, path))
  const kilobytes = scripts.reduce((sum, script) => sum + statSync(script).size, 0) / 1024
  if (kilobytes <= MOST_KILOBYTES) return build
  const output =
    `The web app's first scripts hold ${kilobytes.toFixed(0)} kB, at most ${MOST_KILOBYTES} are allowed. ` +
    'Load what the first screen does not need with import(), as lazyScreen does for screens.'
  return { ...build, ok: false, output }
}
