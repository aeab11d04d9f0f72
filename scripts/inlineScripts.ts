import { readFileSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

/** A page with much more would itself come later. */
const LONGEST_INLINE_SCRIPT = 60_000
const SCRIPT = /<script src="([^"]+)" defer><\/script>/g

/** Writes the short scripts of a page into it: they run while the browser still loads the long one. */
export function inlineScripts(folder: string) {
  const file = join(folder, 'index.html')
  const page = readFileSync(file, 'utf8').replace(SCRIPT, (tag, path: string) => {
    const source = readFileSync(join(folder, path), 'utf8')
    if (source.length > LONGEST_INLINE_SCRIPT) return tag
    rmSync(join(folder, path))
    return `<script>${source.replaceAll('</script', '<\\/script')}</script>`
  })
  writeFileSync(file, page)
}
