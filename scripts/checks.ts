import { existsSync, readFileSync, rmSync } from 'node:fs'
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

type TestReport = {
  numPassedTests: number
  numFailedTests: number
  testResults: { status: string; assertionResults: unknown[] }[]
}

/** Runs tests and counts each of them; a file that cannot be loaded counts as one failed test. */
async function countTests(name: string, command: string): Promise<Result> {
  // Others may check the same files at the same time.
  const file = `${ROOT}/node_modules/.cache/${name}-${process.pid}.json`
  // A build beside the tests sets it to production, which React takes for itself.
  const done = await run(`${command} --outputFile=${quote(file)}`, { env: { NODE_ENV: 'test' } })
  if (!existsSync(file)) return report(name, done, { passed: 0, failed: 1 })
  const { numPassedTests, numFailedTests, testResults } = JSON.parse(readFileSync(file, 'utf8')) as TestReport
  rmSync(file)
  const broken = testResults.filter(test => test.status === 'failed' && !test.assertionResults.length)
  const failed = numFailedTests + broken.length
  return report(name, done, { passed: numPassedTests, failed: done.ok ? failed : Math.max(failed, 1) })
}

export const checkTests = (name: string, vitestArguments: string) =>
  countTests(name, `vitest ${vitestArguments} --silent=passed-only --reporter=minimal --reporter=json`)

/** Walks through the app as iPhones and Android phones run it. */
export const checkPhones = () => countTests('phones', 'tsx scripts/phones.ts --json')

/** Ends the output with the sum, alone on its line. */
export function conclude(results: Result[]): void {
  const sum = (key: keyof Result) => results.reduce((total, result) => total + result[key], 0)
  console.log(`\n${sum('passed')} passed, ${sum('failed')} failed`)
  process.exitCode = sum('failed') ? 1 : 0
}
