/*
 * Runs the recovery after a lost or refused change of second factors against a scripted list, with
 * no real waiting. The helper plays the exchange: the change fails with a given error, and each
 * read of the factors uses up the next scripted answer. Fake timers stand in for the pauses
 * between reads, so a test has to advance them before it awaits the outcome.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { VwebRequestError } from '@veltra/api/runtime/VwebRequestError'
import '@veltra/testing/packages'
import { getCurrentDialog } from '@veltra/platform/dialogs'
import { changeSession } from '@veltra/framework/session'
import { SessionEnded } from '@veltra/framework/SessionEnded'
import { addFactor, removeFactor } from './changeFactors'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const LOST = new TypeError('Failed to fetch')
/**
 * Stands for a definite answer from the exchange, whereas LOST leaves open whether the change went
 * through.
 */
const REFUSED = new VwebRequestError('Bad data', { response: Response.json({}, { status: 400 }) })

/** Adds a factor to an account that has one. `lists` are what the exchange then says of its factors. */
const add = (failure: Error, ...lists: (readonly string[] | Error)[]) => {
  const list = vi.fn(async () => {
    // The first answer goes to the read that addFactor makes before it confirms, so it sets which
    // ids are already known. Once the script has run out, a read fails like a lost connection.
    const ids = lists.shift()
    if (!ids || ids instanceof Error) throw ids ?? LOST
    return { data: { result: { main: ids.map(id => ({ id })) } } }
  })
  // A failure is turned into a plain value at once, so no rejection stays unhandled while the
  // timers run.
  const outcome = addFactor(() => Promise.reject(failure), list as never).then(
    () => 'added',
    (error: unknown) => error,
  )
  return { list, outcome }
}

// Twelve equal lists are one read beforehand and eleven looks 500 ms apart, the last starting 5000
// ms after the loss. The row thus depends on SETTLED_AFTER_MS and on the first pause.
it.each([
  ['counts it when it is there', LOST, [['old'], ['old', 'new']], 'added'],
  ['counts it when it has taken the place of another', LOST, [['old'], ['new']], 'added'],
  ['counts it though the list knows it later', LOST, [['old'], ['old'], ['old', 'new']], 'added'],
  ['fails when nothing has changed for long', LOST, Array.from({ length: 12 }, () => ['old']), LOST],
  ['asks no further after a refusal', REFUSED, [['old']], REFUSED],
])('without an answer to a new factor %s', async (_title, failure, lists, expected) => {
  const { list, outcome } = add(failure, ...lists)
  await vi.runAllTimersAsync()
  expect(await outcome).toBe(expected)
  // Neither too few nor too many reads may happen. The helper shifts from its own rest array, so
  // the length in the table stays whole.
  expect(list).toHaveBeenCalledTimes(lists.length)
})

it.each([
  ['is gone', [], 'removed'],
  ['is still there', [{ id: 'key' }], REFUSED],
])('asks what became of a factor whose removal is refused: it %s', async (_title, main, expected) => {
  const list = async () => ({ data: { result: { main } } })
  const removal = removeFactor('key', () => Promise.reject(REFUSED), list as never)
  expect(await removal.then(() => 'removed').catch((error: unknown) => error)).toBe(expected)
})

it('lets the user do nothing else until it is known whether the new factor counts', async () => {
  // The three failures use up one round of tries, which brings up the dialog. Its button starts
  // the next round, and that one finds the new id.
  const { outcome } = add(LOST, ['old'], LOST, LOST, LOST, ['old', 'new'])
  await vi.runAllTimersAsync()
  const dialog = getCurrentDialog()
  dialog?.cancel()
  expect(getCurrentDialog()).toBe(dialog)
  dialog?.press(dialog.buttons[0]!)
  await vi.runAllTimersAsync()
  expect(await outcome).toBe('added')
  expect(getCurrentDialog()).toBeUndefined()
})

it('lets go of who is signed out before that', async () => {
  const { outcome } = add(LOST, ['old'])
  // The pauses of 500, 2000 and 5000 ms add up to 7500, so after 10 seconds the tries are over and
  // the dialog is open.
  await vi.advanceTimersByTimeAsync(10_000)
  expect(getCurrentDialog()).toBeDefined()
  changeSession()
  await vi.runAllTimersAsync()
  expect(await outcome).toBeInstanceOf(SessionEnded)
  expect(getCurrentDialog()).toBeUndefined()
})
