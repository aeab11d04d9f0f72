import { installChromium } from '../e2e/chromium'
import { buildWeb } from './buildWeb'
import { check, checkJourneys, checkPhones, checkTests, conclude, PROMISES } from './checks'
import { checkStart } from './checkStart'
import { run } from './run'

const size = process.argv.includes('--all') ? 'all' : 'main'
const prepared = Promise.all([installChromium(), run('tsx scripts/phones.ts --translate')])
const results = await Promise.all([
  check('types', 'tsc -p .'),
  check('libs alone', 'tsc -p tsconfig.libs.json'),
  check('lint', 'oxlint'),
  check('promises', PROMISES),
  check('format', 'prettier --check --log-level=warn .'),
  checkTests('tests', 'run --project app --project sandbox'),
  check('start', checkStart()),
  check('web build', buildWeb()),
])
await prepared
// One after the other, and after all that fills the processors: users don't wait forever, and neither does the app.
results.push(await checkPhones(size))
results.push(await checkJourneys(size))
conclude(results)
