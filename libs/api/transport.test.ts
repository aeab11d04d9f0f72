/*
 * Checks that a request fails with one and the same message when its answer never begins, takes
 * too long or never ends, and that a body cut off half-way is not taken for an empty success.
 */
import { afterEach, expect, it, vi } from 'vitest'
import {
  commonParseResponseData,
  LONGEST_ANSWER_IN_MS,
  NETWORK_REQUEST_FAILED,
  sendRequest,
} from './transport'

const GET = { method: 'GET', headers: {} }

/** As the HTTP client: it gives up only when the signal says so. */
const waitForSignal = (signal?: AbortSignal | null) =>
  new Promise<never>((_resolve, reject) =>
    signal?.addEventListener('abort', () => reject(signal.reason as Error)),
  )

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

it.each([
  ['that never begins', (signal?: AbortSignal | null) => waitForSignal(signal), undefined],
  [
    'that takes longer than its request allows',
    (signal?: AbortSignal | null) => waitForSignal(signal),
    15_000,
  ],
  [
    'that never ends',
    async (signal?: AbortSignal | null) => ({ headers: new Headers(), text: () => waitForSignal(signal) }),
    undefined,
  ],
])('gives up an answer %s', async (_name, answer, timeout) => {
  // Must come before `sendRequest`, which starts its time limit with `setTimeout`.
  vi.useFakeTimers()
  vi.stubGlobal('fetch', (_url: string, { signal }: RequestInit) => answer(signal))
  const failure = sendRequest('/orders', { ...GET, timeout })
    .then(response => response.text())
    .catch((error: unknown) => error)
  await vi.advanceTimersByTimeAsync(timeout ?? LONGEST_ANSWER_IN_MS)
  expect(await failure).toEqual(new Error(NETWORK_REQUEST_FAILED))
})

// A body that begins like JSON but doesn't parse was cut off. An empty one is lost only if a
// length was promised: 40 counts, 0 doesn't, and neither does 20 with gzip, since nothing at all
// still takes 20 bytes when compressed.
it.each([
  ['{"result":{"txid":"OX', {}, 'lost'],
  ['', { 'content-length': '40' }, 'lost'],
  ['', { 'content-length': '0' }, undefined],
  ['', { 'content-length': '20', 'content-encoding': 'gzip' }, undefined],
  ['a;b', {}, undefined],
])('takes %j with %j for no empty success where the rest of it was lost', async (body, headers, expected) => {
  const answer = commonParseResponseData(new Response(body, { headers })).catch(() => 'lost')
  expect(await answer).toBe(expected)
})
