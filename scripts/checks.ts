import { existsSync, readFileSync, rmSync } from 'node:fs'
import { basename } from 'node:path'
import { stripVTControlCharacters } from 'node:util'
import { quote, run, type Run, ROOT } from './run'

/** How many tests passed, and what the others are called. */
export type Result = { passed: number; failed: readonly string[] }

/** Prints one line for a check that passed, and everything it said for one that failed. */
function report(name: string, { ok, output, seconds }: Run, { passed, failed }: Result): Result {
  const sum = failed.length > 0 ? `${passed} passed, ${failed.length} failed` : `${passed} passed`
  const counts = passed + failed.length > 1 ? sum : ''
  console.log(`${ok ? '✓' : '✗'} ${name.padEnd(10)}${seconds.toFixed(1).padStart(6)} s  ${counts}`)
  if (!ok) console.log(`\n${output.trim()}\n`)
  return { passed, failed }
}

export async function check(name: string, work: string | Promise<Run>): Promise<Result> {
  const done = await (typeof work === 'string' ? run(work) : work)
  return report(name, done, { passed: Number(done.ok), failed: done.ok ? [] : [name] })
}

/** Finds promises that nobody waits for. It has to know all types, which the other rules do without. */
export const PROMISES = 'oxlint --type-aware -c .oxlintrc.promises.json'

type Test = { fullName: string; status: string }

type TestReport = {
  numPassedTests: number
  testResults: { name: string; status: string; assertionResults: Test[] }[]
}

type Played = Result & { done: Run; files: TestReport['testResults'] }

const findFallen = (files: TestReport['testResults']) =>
  files.flatMap(file => file.assertionResults).filter(({ status }) => status === 'failed')

/** How vitest begins to tell of an error that belongs to no test: its own line, and the error's. */
const STRAY = /⎯ (?:Unhandled|Uncaught) \w+ ⎯+\n(?!\n)(.+)/g

/** Runs tests and names those that fail, files that cannot be loaded, and errors outside of all tests. */
async function play(name: string, command: string): Promise<Played> {
  // Others may check the same files at the same time.
  const file = `${ROOT}/node_modules/.cache/${name}-${process.pid}.json`
  // A build beside the tests sets it to production, which React takes for itself.
  const done = await run(`${command} --outputFile=${quote(file)}`, { env: { NODE_ENV: 'test' } })
  if (!existsSync(file)) return { done, passed: 0, failed: [name], files: [] }
  const { numPassedTests, testResults } = JSON.parse(readFileSync(file, 'utf8')) as TestReport
  rmSync(file)
  const broken = testResults.filter(test => test.status === 'failed' && !test.assertionResults.length)
  const strays = stripVTControlCharacters(done.output).matchAll(STRAY)
  const failed = [
    ...findFallen(testResults).map(({ fullName }) => fullName),
    ...broken.map(test => basename(test.name)),
    ...[...strays].map(([, error]) => `${error} (outside of all tests)`),
  ]
  if (!done.ok && failed.length === 0) failed.push(name)
  return { done, passed: numPassedTests, failed, files: testResults }
}

const runVitest = (vitestArguments: string) =>
  `vitest ${vitestArguments} --silent=passed-only --reporter=minimal --reporter=json`

export async function checkTests(name: string, vitestArguments: string): Promise<Result> {
  const played = await play(name, runVitest(vitestArguments))
  return report(name, played.done, played)
}

/** When more fail than these, no coincidence is to blame. */
const MOST_SECOND_TRIES = 5

/**
 * Plays what takes its time, as users do. What fails is played once more, alone: a busy machine can make anything late, and
 * what is broken fails again.
 */
async function checkPlays(name: string, command: string, options: string): Promise<Result> {
  const { done, passed, failed, files } = await play(name, `${command} ${options}`)
  const fallen = findFallen(files)
  if (fallen.length === 0 || fallen.length > MOST_SECOND_TRIES) return report(name, done, { passed, failed })

  const where = files.filter(({ status }) => status === 'failed').map(file => quote(basename(file.name)))
  const titles = quote(fallen.map(({ fullName }) => fullName.replaceAll(/\W/g, '.')).join('|'))
  const again = await play(
    name,
    `${command} --maxWorkers=1 --maxConcurrency=1 ${where.join(' ')} -t ${titles}`,
  )
  const isLate = (title: string) => {
    const tries = again.files.flatMap(file => file.assertionResults).filter(it => it.fullName === title)
    return tries.length > 0 && tries.every(({ status }) => status === 'passed')
  }
  const late = failed.filter(isLate)
  const sum = { passed: passed + late.length, failed: failed.filter(title => !isLate(title)) }
  report(name, { ...done, ok: sum.failed.length === 0 }, sum)
  for (const title of late) console.log(`  passed at the second try: ${title}`)
  return sum
}

/** Whether all are played, or only the main roads. */
type Size = 'all' | 'main'

const PHONES = { all: '', main: 'e2e/phones/main/' }
const JOURNEYS = { all: '', main: 'e2e/main/' }

/** Walks through the app as iPhones and Android phones run it. */
export const checkPhones = (size: Size) =>
  checkPlays('phones', 'tsx scripts/phones.ts --json', `--maxWorkers=75% ${PHONES[size]}`)

/** Goes through the app in browsers: half as many as processors, as each has two pages. */
export const checkJourneys = (size: Size) =>
  checkPlays('journeys', runVitest('run --project journeys'), `--maxWorkers=50% ${JOURNEYS[size]}`)

/** Ends the output with the names of what has failed, and the sum alone on its line. */
export function conclude(results: Result[]): void {
  const passed = results.reduce((total, result) => total + result.passed, 0)
  const failed = results.flatMap(result => result.failed)
  if (failed.length > 0) console.log(`\nFailed:\n  ${failed.join('\n  ')}`)
  console.log(`\n${passed} passed, ${failed.length} failed`)
  process.exitCode = failed.length > 0 ? 1 : 0
}
