/*
 * Holds the documents to the repo: their links must lead to existing files, and the table of libs
 * must name the folders in libs.
 */
import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { dirname, resolve } from 'node:path'
import { expect, it } from 'vitest'
import { ROOT } from './run'

it.each(['README.md', 'docs/map.md', 'docs/glossary.md', 'docs/how-to.md', 'docs/release.md'])(
  '%s points at files that exist',
  name => {
    const file = resolve(ROOT, name)
    // The whole target is taken as a path from the document's own folder, so a web address or an
    // #anchor fails, too.
    const links = [...readFileSync(file, 'utf8').matchAll(/\]\(([^)]+)\)/g)].map(([, link = '']) => link)
    expect(links.filter(link => !existsSync(resolve(dirname(file), link)))).toEqual([])
  },
)

it('gives each lib its place in the map, from which lint reads their order', () => {
  const [, table = ''] = readFileSync(resolve(ROOT, 'docs/map.md'), 'utf8').split(
    /^## The (?:libs|features)$/m,
  )
  const named = [...table.matchAll(/^\| (`.*?) +\|/gm)].flatMap(
    ([, cell = '']) => cell.match(/[a-z-]+/g) ?? [],
  )
  expect(named.sort()).toEqual(readdirSync(resolve(ROOT, 'libs')).sort())
})
