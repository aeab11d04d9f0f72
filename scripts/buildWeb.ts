import { createHash } from 'node:crypto'
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join, resolve } from 'node:path'
import { exportApp } from './exportApp'
import { ROOT } from './run'

export const WEB_ROOT = resolve(ROOT, 'dist/web')
const STAMP = resolve(ROOT, 'dist/web.inputs')

const listFiles = (folder: string): string[] =>
  readdirSync(folder, { withFileTypes: true })
    .filter(({ name }) => !/^(node_modules|dist|\.expo|.*\.test\.tsx?)$/.test(name))
    .flatMap(entry => (entry.isDirectory() ? listFiles(join(folder, entry.name)) : join(folder, entry.name)))

function hashInputs(): string {
  const hash = createHash('sha1').update(process.env.EXPO_PUBLIC_BUILD_VALUES ?? '')
  const files = ['apps/zim-mobile', 'libs'].flatMap(folder => listFiles(resolve(ROOT, folder)))
  for (const file of [...files, resolve(ROOT, 'package-lock.json')])
    hash.update(file).update(readFileSync(file))
  return hash.digest('hex')
}

/** Builds the web app if its sources changed since the last time. */
export async function buildWeb() {
  const inputs = hashInputs()
  if (existsSync(WEB_ROOT) && existsSync(STAMP) && readFileSync(STAMP, 'utf8') === inputs) {
    return { ok: true, output: '', seconds: 0 }
  }
  const build = await exportApp({ to: WEB_ROOT, platforms: ['web'] })
  if (build.ok) writeFileSync(STAMP, inputs)
  return build
}
