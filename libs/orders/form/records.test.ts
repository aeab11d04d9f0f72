/*
 * Runs the reader of new orders against two made-up lists that answer, fail or stay silent, and
 * checks which record it gives when its signal ends after 50 ms.
 */
import { expect, it } from 'vitest'
import { createNewRecordReader } from './records'

const OPEN = { transaction_id: 'A', status: 'open' }
const CLOSED = { transaction_id: 'A', status: 'closed' }

/** Answers after that many milliseconds, unless nobody waits any longer. */
const answer =
  (result: unknown, delay = 0) =>
  ({ options }: { options: { signal: AbortSignal } }) =>
    new Promise((resolve, reject) => {
      options.signal.addEventListener('abort', reject)
      // An empty array is truthy and so counts as an answer; only a missing result stands for a
      // failure.
      setTimeout(() => (result ? resolve({ data: { result } }) : reject(new Error('Bad gateway'))), delay)
    })

// In the first row both lists have 'A', and the closed record wins because the history is searched
// first.
it.each([
  ['is over, whatever the open ones still say', answer([OPEN]), answer({ closed: [CLOSED] }), CLOSED],
  ['is open while the history fails', answer([OPEN]), answer(undefined), OPEN],
  ['is open while the history is silent', answer([OPEN]), answer({ closed: [] }, 60_000), OPEN],
  ['is over while the open ones fail', answer(undefined), answer({ closed: [CLOSED] }), CLOSED],
  ['is nowhere yet', answer([]), answer({ closed: [] }), undefined],
])('finds a new order that %s', async (_name, getOpen, getHistory, order) => {
  const read = createNewRecordReader({ getOpen, getHistory } as never)
  expect(await read('A', AbortSignal.timeout(50))).toEqual(order)
})

// An empty open list proves nothing while the history has failed, so the reader rejects rather
// than answer undefined.
it('fails where the list that may have the order does', async () => {
  const read = createNewRecordReader({ getOpen: answer([]), getHistory: answer(undefined) } as never)
  await expect(read('A', AbortSignal.timeout(50))).rejects.toThrow('Bad gateway')
})
