import { installChromium } from '../e2e/chromium'
import { buildWeb } from './buildWeb'
import { check, checkPhones, checkTests, conclude, PROMISES } from './checks'
import { checkStart } from './checkStart'

const browser = installChromium()
const results = await Promise.all([
  check('types', 'tsc -p .'),
  check('libs alone', 'tsc -p tsconfig.libs.json'),
  check('lint', 'oxlint'),
  check('promises', PROMISES),
  check('format', 'prettier --check --log-level=warn .'),
  checkTests('tests', 'run --project app --project sandbox'),
  checkPhones(),
  check('start', checkStart()),
  check('web build', buildWeb()),
])
await browser
// Alone on the machine, and half as many browsers as processors, so that nothing slows them down.
const journeys = await checkTests('journeys', 'run --project journeys --maxWorkers=50%')
conclude([...results, journeys])
