import { existsSync } from 'node:fs'
import { check, checkTests, conclude } from './checks'
import { checkStart } from './checkStart'
import { run } from './run'

/** The files named on the command line, or else those that differ from the last commit. */
async function findFiles(): Promise<string[]> {
  const named = process.argv.slice(2)
  if (named.length) return named
  const { output } = await run(
    'git diff --name-only --relative HEAD && git ls-files --others --exclude-standard',
  )
  return output.split('\n').filter(file => file && existsSync(file))
}

const files = (await findFiles()).map(file => `"${file}"`).join(' ')
/** Tests that read the tree, so that nothing they would find imports them. */
const TREE_TESTS = [
  'apps/sandbox/routes/families.test.ts',
  'apps/zim-mobile/src/app/edition/registration.test.ts',
  'libs/api/operations/operations.test.ts',
  'libs/app-shared/intl/texts.test.ts',
  'scripts/docs.test.ts',
].join(' ')

const checks = [
  check('types', 'tsc -p .'),
  check('lint', 'oxlint'),
  check('start', checkStart()),
  checkTests('tree', `run ${TREE_TESTS}`),
]
if (files) {
  checks.push(check('format', `prettier --check --ignore-unknown --log-level=warn ${files}`))
  checks.push(checkTests('tests', `related --run --passWithNoTests --project app --project sandbox ${files}`))
}
conclude(await Promise.all(checks))
