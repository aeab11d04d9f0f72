import { createHash } from 'node:crypto'
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs'
import { join, resolve } from 'node:path'
import { compressFiles } from './compressFiles'
import { APP, ROOT, run, type Run } from './run'

/** Several people who build on one machine each name a folder of their own. */
export const WEB_ROOT = resolve(ROOT, process.env.WEB_ROOT || 'dist/web')

const listFiles = (folder: string): string[] =>
  readdirSync(folder, { withFileTypes: true })
    .filter(({ name }) => !/^(node_modules|dist|\.expo|.*\.test\.tsx?)$/.test(name))
    .flatMap(entry => (entry.isDirectory() ? listFiles(join(folder, entry.name)) : join(folder, entry.name)))

function hashInputs(folders: string[]): string {
  const hash = createHash('sha1').update(process.env.EXPO_PUBLIC_BUILD_VALUES ?? '')
  const tools = [
    'scripts/browserCode.ts',
    'scripts/compressFiles.ts',
    'scripts/webFonts.ts',
    'scripts/chartPage.ts',
    'scripts/notices.ts',
    'package-lock.json',
  ]
  const files = [...folders.flatMap(listFiles), ...tools.map(name => resolve(ROOT, name))]
  for (const file of files) hash.update(file).update(readFileSync(file))
  return hash.digest('hex')
}

/** Builds an app for the browser if its sources changed since the last time. */
export async function buildWeb({ from = APP, to = WEB_ROOT } = {}): Promise<Run> {
  const stamp = `${to}.inputs`
  const inputs = hashInputs([from, resolve(ROOT, 'libs')])
  if (existsSync(to) && existsSync(stamp) && readFileSync(stamp, 'utf8') === inputs) {
    return { ok: true, output: '', seconds: 0 }
  }
  // Takes its place when it is whole: others may build, or use, the same folder meanwhile.
  const fresh = `${to}.${process.pid}`
  const build = await run(`vite build --bypass-lock --outDir "${fresh}"`, { cwd: from })
  if (build.ok) {
    await compressFiles(fresh)
    rmSync(to, { recursive: true, force: true })
    renameSync(fresh, to)
    writeFileSync(stamp, inputs)
  }
  return build
}
