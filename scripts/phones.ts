import { existsSync, readFileSync, writeFileSync } from 'node:fs'
import jest from 'jest'
import { writeChartPage } from './chartPage'
import { ROOT } from './run'

const PHONES = `${ROOT}/e2e/phones`
const CACHE = `${ROOT}/node_modules/.cache/phones`

/** Packages whose native side is too much to imitate. */
const STAND_INS = {
  '^expo-sqlite/kv-store$': `${PHONES}/native/kvStore`,
  '^react-native-nitro-modules$': `${PHONES}/native/nitroModules`,
  '^react-native-keyboard-controller$': 'react-native-keyboard-controller/jest',
}

/** Takes the files of one kind of phone in place of those for browsers. */
const createProject = (platform: string) => ({
  displayName: platform,
  preset: '@react-native/jest-preset',
  rootDir: ROOT,
  roots: [PHONES],
  cacheDirectory: CACHE,
  testMatch: ['**/*.phone.ts'],
  haste: { defaultPlatform: platform, platforms: ['android', 'ios', 'native'] },
  testEnvironment: `${PHONES}/runner/environment.ts`,
  testEnvironmentOptions: { customExportConditions: ['require', 'react-native'] },
  setupFiles: [`${PHONES}/native/index.ts`],
  moduleNameMapper: STAND_INS,
  resolver: 'react-native-worklets/jest/resolver.js',
  transform: {
    '\\.[cm]?[jt]sx?$': `${PHONES}/runner/translate.ts`,
  },
  transformIgnorePatterns: [],
})

const config = {
  rootDir: ROOT,
  projects: ['ios', 'android'].map(createProject),
  testTimeout: 300_000,
  // The app never ends by itself.
  forceExit: true,
}

/** The packages whose translations the cache holds, and the folder for which it has them: a copied one begins anew. */
const MARK = `${CACHE}/packages`

/** A walk that translates as it goes is slower than the app's own patience. Later changes are few. */
async function translateEverything() {
  const packages = `${ROOT}\n${readFileSync(`${ROOT}/package-lock.json`, 'utf8')}`
  if (existsSync(MARK) && readFileSync(MARK, 'utf8') === packages) return
  console.error('Translating the app for phones (once, about a minute) …')
  const projects = config.projects.map(project => ({ ...project, testMatch: ['**/runner/everything.ts'] }))
  const { results } = await jest.runCLI(
    { _: [], $0: '', config: JSON.stringify({ ...config, projects }), reporters: [] },
    [ROOT],
  )
  if (results.success) writeFileSync(MARK, packages)
}

process.env.NODE_ENV = 'test'
await writeChartPage()
await translateEverything()
const named = process.argv.slice(2)
if (!named.includes('--translate')) await jest.run(['--config', JSON.stringify(config), ...named])
