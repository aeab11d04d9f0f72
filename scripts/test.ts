import { buildWeb } from './buildWeb'
import { check, checkTests, conclude } from './checks'

const results = await Promise.all([
  check('types', 'tsc -p .'),
  check('lint', 'oxlint'),
  check('format', 'prettier --check --log-level=warn .'),
  checkTests('tests', 'run --project app --project sandbox'),
  check('web build', buildWeb()),
])
// Alone on the machine, so that nothing slows the browser down.
const journeys = await checkTests('journeys', 'run --project journeys')
conclude([...results, journeys])
