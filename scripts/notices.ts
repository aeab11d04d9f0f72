import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { ROOT } from './run'

type Manifest = { name: string; version: string; license?: string }

const readNotice = (folder: string) => {
  const {
    name,
    version,
    license = '',
  } = JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8')) as Manifest
  const file = readdirSync(folder).find(entry => /^(licen[cs]e|copying)\b/i.test(entry))
  const text = file ? readFileSync(join(folder, file), 'utf8').trim() : ''
  return `## ${name} - ${version} (${license})\n\n${text}\n`
}

/** The notices of all packages whose files these source maps name. Browsers' builds get theirs from Vite. */
export const collectNotices = (maps: readonly string[]): string => {
  const folders = new Set<string>()
  for (const map of maps) {
    const { sources } = JSON.parse(readFileSync(map, 'utf8')) as { sources: string[] }
    for (const source of sources) {
      const [folder] = /^.*\/node_modules\/(?:@[^/]+\/)?[^/]+/.exec(source) ?? []
      // Most are told from the root of the repo.
      const found = folder && [ROOT + folder, folder].find(path => existsSync(join(path, 'package.json')))
      if (found) folders.add(found)
    }
  }
  return [...folders].sort().map(readNotice).join('\n')
}
