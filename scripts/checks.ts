import { existsSync, readFileSync, rmSync } from 'node:fs'
import { basename } from 'node:path'
import { quote, run, type Run, ROOT } from './run'

export type Result = { passed: number; failed: number }

/** Prints one line for a check that passed, and everything it said for one that failed. */
function report(name: string, { ok, output, seconds }: Run, { passed, failed }: Result): Result {
  const counts = passed + failed > 1 ? `${passed} passed${failed ? `, ${failed} failed` : ''}` : ''
  console.log(`${ok ? '✓' : '✗'} ${name.padEnd(10)}${seconds.toFixed(1).padStart(6)} s  ${counts}`)
  if (!ok) console.log(`\n${output.trim()}\n`)
  return { passed, failed }
}

export async function check(name: string, work: string | Promise<Run>): Promise<Result> {
  const done = await (typeof work === 'string' ? run(work) : work)
  return report(name, done, { passed: Number(done.ok), failed: Number(!done.ok) })
}

/** Finds promises that nobody waits for. It has to know all types, which the other rules do without. */
export const PROMISES = 'oxlint --type-aware -c .oxlintrc.promises.json'

type Test = { fullName: string; status: string }

type TestReport = {
  numPassedTests: number
  numFailedTests: number
  testResults: { name: string; status: string; assertionResults: Test[] }[]
}

type Played = Result & { done: Run; files: TestReport['testResults'] }

/** Runs tests and counts each of them; a file that cannot be loaded counts as one failed test. */
async function play(name: string, command: string): Promise<Played> {
  // Others may check the same files at the same time.
  const file = `${ROOT}/node_modules/.cache/${name}-${process.pid}.json`
  // A build beside the tests sets it to production, which React takes for itself.
  const done = await run(`${command} --outputFile=${quote(file)}`, { env: { NODE_ENV: 'test' } })
  if (!existsSync(file)) return { done, passed: 0, failed: 1, files: [] }
  const { numPassedTests, numFailedTests, testResults } = JSON.parse(readFileSync(file, 'utf8')) as TestReport
  rmSync(file)
  const broken = testResults.filter(test => test.status === 'failed' && !test.assertionResults.length)
  const failed = numFailedTests + broken.length
  return { done, passed: numPassedTests, failed: done.ok ? failed : Math.max(failed, 1), files: testResults }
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
async function checkPlays(name: string, command: string, workers: string): Promise<Result> {
  const { done, passed, failed, files } = await play(name, `${command} --maxWorkers=${workers}`)
  const fallen = files.flatMap(file => file.assertionResults).filter(({ status }) => status === 'failed')
  if (fallen.length === 0 || fallen.length > MOST_SECOND_TRIES) return report(name, done, { passed, failed })

  const where = files.filter(({ status }) => status === 'failed').map(file => quote(basename(file.name)))
  const titles = quote(fallen.map(({ fullName }) => fullName.replaceAll(/\W/g, '.')).join('|'))
  const again = await play(
    name,
    `${command} --maxWorkers=1 --maxConcurrency=1 ${where.join(' ')} -t ${titles}`,
  )
  const late = fallen.filter(({ fullName }) => {
    const tries = again.files.flatMap(file => file.assertionResults).filter(it => it.fullName === fullName)
    return tries.length > 0 && tries.every(({ status }) => status === 'passed')
  })
  const sum = { passed: passed + late.length, failed: failed - late.length }
  report(name, { ...done, ok: sum.failed === 0 }, sum)
  for (const { fullName } of late) console.log(`  passed at the second try: ${fullName}`)
  return sum
}

/** Walks through the app as iPhones and Android phones run it. */
export const checkPhones = () => checkPlays('phones', 'tsx scripts/phones.ts --json', '75%')

/** Goes through the app in browsers: half as many as processors, as each has two pages. */
export const checkJourneys = () => checkPlays('journeys', runVitest('run --project journeys'), '50%')

/** Ends the output with the sum, alone on its line. */
export function conclude(results: Result[]): void {
  const sum = (key: keyof Result) => results.reduce((total, result) => total + result[key], 0)
  console.log(`\n${sum('passed')} passed, ${sum('failed')} failed`)
  process.exitCode = sum('failed') ? 1 : 0
}
