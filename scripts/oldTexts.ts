import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { ROOT, run } from './run'
import { flatten, listFiles } from './textTables'

/** Values break a text into the pieces that journeys look for. */
const getPieces = (text: string) => text.split(/\{\{.*?\}\}/).map(piece => piece.trim())
const LONG_ENOUGH = 4

const readTexts = (json: string) => new Map(flatten(JSON.parse(json || '{}') as object))

/** The English texts of a file that have gone since the last commit, or say something else by now. */
async function findOldTexts(path: string): Promise<string[]> {
  const { ok, output } = await run(`git show "HEAD:${path}"`)
  const texts = readTexts(readFileSync(join(ROOT, path), 'utf8'))
  return ok ? [...readTexts(output)].flatMap(([key, text]) => (texts.get(key) === text ? [] : [text])) : []
}

/** Names the journeys and walks on phones that may still look for an English text as it was: only CI plays them all. */
export async function findJourneysWithOldTexts(files: readonly string[]): Promise<string[]> {
  const old = await Promise.all(files.filter(path => path.endsWith('texts/en.json')).map(findOldTexts))
  const pieces = old
    .flat()
    .flatMap(getPieces)
    .filter(({ length }) => length >= LONG_ENOUGH)
  if (pieces.length === 0) return []
  return listFiles('e2e')
    .filter(path => path.endsWith('.ts'))
    .flatMap(path => {
      const code = readFileSync(join(ROOT, path), 'utf8')
      const found = pieces.filter(piece => code.includes(piece))
      return found.length > 0
        ? [`  ${path}: ${[...new Set(found)].map(piece => `"${piece}"`).join(', ')}`]
        : []
    })
}
