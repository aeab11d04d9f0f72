import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { join, relative } from 'node:path'
import { ROOT } from './run.ts'

type Manifest = { name: string; version: string; license?: string }

/** Packages, and the folders of libs, of which some hold drawings by others. */
const ORIGINS = [/\/(?:.*\/)?node_modules\/(?:@[^/]+\/)?[^/]+/, /\/(?:.*\/)?libs\/[^/]+\/[^/]+(?=\/)/]

const isNotice = (name: string) => /^(licen[cs]e|copying|notice)([-_.](?![jt]sx?$).*)?$/i.test(name)

const findOrigin = (file: string) => {
  const [folder] = ORIGINS.map(origin => origin.exec(file)?.[0]).filter(found => found !== undefined)
  // The maps of phones' code tell most from the root of the repo.
  return folder && [ROOT + folder, folder].find(path => existsSync(path))
}

const readNotice = (folder: string) => {
  const texts = readdirSync(folder)
    .filter(isNotice)
    .map(name => readFileSync(join(folder, name), 'utf8').trim())
  const manifest = join(folder, 'package.json')
  if (!existsSync(manifest)) return texts.map(text => `## ${relative(ROOT, folder)}\n\n${text}\n`)
  const { name, version, license = '' } = JSON.parse(readFileSync(manifest, 'utf8')) as Manifest
  return [`## ${name} - ${version} (${license})\n\n${texts.join('\n\n')}\n`]
}

/** The notices that have to go with every copy of what was built of these files. */
export const collectNotices = (files: readonly string[]): string => {
  const folders = new Set(files.map(findOrigin).filter(folder => folder !== undefined))
  return [...folders].sort().flatMap(readNotice).join('\n')
}
