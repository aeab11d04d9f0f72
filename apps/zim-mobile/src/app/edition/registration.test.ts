import { readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { expect, it } from 'vitest'
import { getFeatureFlagConfigs } from '@veltra/app-shared/flags/createFeatureFlagSelector'
import { i18NextService } from '@veltra/app-shared/intl/i18NextService'
import { moduleManager } from '@veltra/framework/moduleManager'
import type { Feature } from '@veltra/navigation/Feature'
import { ROOT } from '../../../../../scripts/run'
import { flatten, listFiles, readTranslations } from '../../../../../scripts/textTables'
import * as features from '../features'
import '../modules'

const APP = 'apps/zim-mobile/src'
const sources = new Map(
  [APP, 'libs']
    .flatMap(listFiles)
    .filter(path => /(?<!\.test)\.tsx?$/.test(path))
    .map(path => [path, readFileSync(join(ROOT, path), 'utf8')]),
)
const findAll = (pattern: RegExp) =>
  [...sources].flatMap(([path, text]) =>
    [...text.matchAll(pattern)].map(([, name = '']): [name: string, path: string] => [name, path]),
  )

const featuresByName: Readonly<Record<string, Feature>> = { ...features }
const records = findAll(/^export const (\w+) = \{[^]*\} satisfies Feature$/gm)

it('names every feature in the list of the app', () => {
  expect(records.map(([name]) => name).toSorted()).toEqual(Object.keys(features).toSorted())
})

/** What lies in a feature's folder, and where its record has it. */
const PARTS: [file: string, declaration: string, key: keyof Feature][] = [
  ['effects.ts', 'export const effects', 'effects'],
  ['startEffects.ts', 'export const', 'startEffects'],
  ['stacks.ts', 'export const screens', 'screens'],
  ['routes.ts', 'export const links', 'links'],
  ['flags.ts', 'export const', 'flags'],
  ['texts/index.ts', 'export const texts', 'texts'],
  ['gallery/index.ts', 'export const gallery', 'gallery'],
]

it.each(PARTS)('has the %s of every feature in its record', (file, declaration, key) => {
  const forgotten = records
    .filter(([, path]) => sources.get(join(dirname(path), file))?.includes(declaration))
    .filter(([name]) => !(key in (featuresByName[name] ?? {})))
  expect(forgotten).toEqual([])
})

it('has every slice in the state tree', () => {
  const declared = findAll(/interface RootState \{\n([^}]*)\}/g).flatMap(([body]) =>
    [...body.matchAll(/^ {4}(\w+):/gm)].map(([, slice]) => slice),
  )
  const registered = Object.assign({}, ...moduleManager.getValuesForAllModules('reducers'))
  expect(declared.filter(slice => slice && !(slice in registered))).toEqual([])
})

it('knows every flag that is read', () => {
  const flags = getFeatureFlagConfigs()
  expect(findAll(/createFeatureFlagSelector\(\s*'(\w+)'/g).filter(([name]) => !(name in flags))).toEqual([])
})

it('starts every effect', () => {
  const code = [...sources.values()].join('\n')
  const isUsed = (name: string) =>
    code.split(new RegExp(`(?<!\\w)${name.replace('$', '\\$')}(?![\\w$])`)).length > 2
  expect(findAll(/^export const (\w+\$)/gm).filter(([name]) => !isUsed(name))).toEqual([])
})

it('shows every screen somewhere, and every gallery', () => {
  const code = [...sources.values()].join('\n')
  const screens = [...sources.keys()].filter(path => /\/features\/.*\/screens\/|Gallery\.tsx$/.test(path))
  const nameOf = (path: string) => path.slice(path.lastIndexOf('/') + 1).replace(/(\.web)?\.tsx?$/, '')
  expect(screens.filter(path => !code.includes(`/${nameOf(path)}'`))).toEqual([])
})

const editionTexts = readTranslations().filter(({ path }) => path.startsWith(APP))

it('gathers the English texts of every feature', () => {
  const gathered = new Map(Object.values(featuresByName).flatMap(({ texts }) => flatten(texts?.en ?? {})))
  expect(gathered).toEqual(editionTexts[0]?.english)
})

it('offers every language that has texts', () => {
  const languages = new Set(
    editionTexts.filter(({ texts }) => texts.size > 0).map(({ language }) => language),
  )
  expect(new Set(i18NextService.availableLanguages())).toEqual(new Set(['en', ...languages]))
})
