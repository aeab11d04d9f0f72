import { existsSync, readFileSync } from 'node:fs'
import { dirname, resolve } from 'node:path'
import { expect, it } from 'vitest'
import { ROOT } from './run'

it.each(['README.md', 'docs/map.md', 'docs/how-to.md'])('%s points at files that exist', name => {
  const file = resolve(ROOT, name)
  const links = [...readFileSync(file, 'utf8').matchAll(/\]\(([^)]+)\)/g)].map(([, link = '']) => link)
  expect(links.filter(link => !existsSync(resolve(dirname(file), link)))).toEqual([])
})
