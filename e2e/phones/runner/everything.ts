import { readdirSync } from 'node:fs'
import { resolve } from 'node:path'
import { test } from '@jest/globals'

const ROOT = resolve(__dirname, '../../..')

const MODULES = /\.tsx?$/
/** Tests, what only browsers run, and the page of the chart, which is a script of its own. */
const OTHERS = /\.test\.|\/testing\b|\.web\.|\.d\.ts$|node_modules|charts\/technical\/page/

const findModules = (folder: string) =>
  readdirSync(`${ROOT}/${folder}`, { recursive: true, encoding: 'utf8' })
    .map(file => `${ROOT}/${folder}/${file}`)
    .filter(file => MODULES.test(file) && !OTHERS.test(file))

// No test of anything, but the shortest way to have Jest translate all that any walk will need.
test('everything is translated', async () => {
  await import('../../../apps/zim-mobile')
  for (const file of ['apps/zim-mobile/src', 'libs'].flatMap(findModules)) require(file)
})
