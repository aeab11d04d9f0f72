import jest from 'jest'
import { writeChartPage } from './chartPage'
import { ROOT } from './run'

const PHONES = `${ROOT}/e2e/phones`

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
  cacheDirectory: `${ROOT}/node_modules/.cache/phones`,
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
  maxWorkers: '50%',
  // The app never ends by itself.
  forceExit: true,
}

process.env.NODE_ENV = 'test'
await writeChartPage()
await jest.run(['--config', JSON.stringify(config), ...process.argv.slice(2)])
