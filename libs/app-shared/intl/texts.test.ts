import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, it } from 'vitest'
import type { TranslationTable } from '@veltra/framework/moduleManager'

const ROOTS = ['apps/zim-mobile/src', 'libs']

const files = ROOTS.flatMap(root =>
  readdirSync(root, { recursive: true, encoding: 'utf8' }).map(path => join(root, path)),
).filter(path => !path.includes('node_modules'))

const listKeys = (table: TranslationTable, path = ''): string[] =>
  Object.entries(table).flatMap(([name, text]) =>
    typeof text === 'string' ? path + name : listKeys(text, `${path}${name}.`),
  )

const textFiles = files.filter(path => path.endsWith('texts/en.json'))
const allKeys = textFiles.flatMap(path => listKeys(JSON.parse(readFileSync(path, 'utf8'))))
const keys = new Set(allKeys)

const hasText = (key: string) => {
  // Of a key that is put together at run time, only the family is known.
  const family = /^(.*)\.[^.]*\$\{/.exec(key)?.[1]
  if (family !== undefined) return allKeys.some(known => known.startsWith(`${family}.`))
  return key.includes('${') || keys.has(key) || keys.has(`${key}_other`)
}

const USE = /(?:\bt\(\s*|\bi18nKey=\{?)(['"`])(.+?)\1/g

it('has a text for every key that the code uses', () => {
  const missing = files
    .filter(path => /\.tsx?$/.test(path) && !/\.test\.tsx?$/.test(path))
    .flatMap(path =>
      [...readFileSync(path, 'utf8').matchAll(USE)].flatMap(([, , key = '']) =>
        hasText(key) ? [] : `${path}: ${key}`,
      ),
    )
  expect(missing).toEqual([])
})

it('keeps each text in one place', () => {
  expect(allKeys.filter((key, index) => allKeys.indexOf(key) !== index)).toEqual([])
})
