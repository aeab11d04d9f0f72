import { existsSync } from 'node:fs'
import { check, checkTests, conclude, PROMISES, type Result } from './checks'
import { checkStart } from './checkStart'
import { findJourneysWithOldTexts } from './oldTexts'
import { findRelatedTests } from './relatedTests'
import { quote, run, toPath } from './run'

/** The files named on the command line, or else those that differ from the last commit. */
async function findFiles(): Promise<string[]> {
  const named = process.argv.slice(2)
  if (named.length) return named.map(toPath)
  const { ok, output } = await run(
    'git ls-files --others --exclude-standard && git diff --name-only --relative HEAD',
  )
  if (ok) return output.split('\n').filter(file => file && existsSync(file))
  console.log(`Git can't tell what has changed, so this checks everything:\n${output}`)
  return ['.']
}

const files = await findFiles()
const toArguments = (names: readonly string[]) => names.map(quote).join(' ')

/** Tests that read the tree, so that nothing they would find imports them. */
const TREE_TESTS = [
  'apps/sandbox/routes/families.test.ts',
  'apps/zim-mobile/src/app/edition/registration.test.ts',
  'libs/api/operations/operations.test.ts',
  'libs/app-shared/intl/texts.test.ts',
  'scripts/docs.test.ts',
  'scripts/start.test.ts',
]

/** Those of what has changed; without an answer to which they are, as a file names one that isn't there, they have failed. */
async function checkRelatedTests(): Promise<Result> {
  try {
    const tests = (await findRelatedTests(files)).filter(test => !TREE_TESTS.includes(test))
    if (tests.length === 0) return { passed: 0, failed: [] }
    return await checkTests('tests', `run --project app --project sandbox ${toArguments(tests)}`)
  } catch (error) {
    return check('tests', Promise.resolve({ ok: false, output: String(error), seconds: 0 }))
  }
}

/** Reads only what has changed since the last check. */
const TYPES = 'tsc -p . --incremental --tsBuildInfoFile node_modules/.cache/types.tsbuildinfo'

/** Whatever else has changed is no part of the app. */
const concernsApp = files.length === 0 || files.some(file => !/^(apps\/sandbox|docs|e2e)\//.test(file))

/** A file breaks the rules by what stands in it, so nothing but a change of the rules concerns the others. */
const changesRules =
  files.length === 0 || files.some(file => /^(\.oxlintrc|docs\/map\.md$|package|scripts\/lint\/)/.test(file))

const checks = [
  check('types', TYPES),
  check('lint', `oxlint ${changesRules ? '' : toArguments(files)} --no-error-on-unmatched-pattern`),
  check('promises', PROMISES),
  ...(concernsApp ? [check('start', checkStart())] : []),
  checkTests('tree', `run ${TREE_TESTS.join(' ')}`),
]
if (files.length > 0) {
  checks.push(check('format', `prettier --check --ignore-unknown --log-level=warn ${toArguments(files)}`))
  checks.push(checkRelatedTests())
}
const results = await Promise.all(checks)
const journeys = await findJourneysWithOldTexts(files)
if (journeys.length > 0) console.log(`\nThese look for texts as they were:\n${journeys.join('\n')}`)
conclude(results)
