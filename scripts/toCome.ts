import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { ROOT } from './run'
import { listFiles } from './textTables'

/** Lists all that `toCome` and `placeToCome` stand in for. */
const MARK = /\b(toCome|placeToCome)\(\s*(['"`])(.+?)\2/g

const listMarks = (path: string) => {
  const source = readFileSync(join(ROOT, path), 'utf8')
  return [...source.matchAll(MARK)].map(({ index, 1: mark, 3: what }) => {
    const line = source.slice(0, index).split('\n').length
    return `${path}:${line}  ${mark === 'toCome' ? what : `The screen "${what}"`}`
  })
}

const isSource = (path: string) =>
  /(?<!\.test)\.tsx?$/.test(path) && path !== join('libs', 'framework', 'toCome.ts')

console.log(['apps', 'libs'].flatMap(listFiles).filter(isSource).sort().flatMap(listMarks).join('\n'))
