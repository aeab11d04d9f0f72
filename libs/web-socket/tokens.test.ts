/*
 * Checks when the token effect asks for a token, how it retries, and which answers it passes on to
 * be stored. Each test moves the state, the network status and a fake clock by hand, and settles
 * the requests itself through the list of replies. Storing a token does not change the state here,
 * so a test that needs the token in the state must set it.
 */
import { asyncScheduler, BehaviorSubject } from 'rxjs'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { NetInfoStatus } from '@veltra/platform/connectivity'
import { runEffect } from '@veltra/testing/runEffect'
import { setAuthToken } from './state/actions'
import { validWebSocketAuthTokenSelector } from './state/selectors'
import { createTokenEffect } from './tokens'

const MINUTE = 60_000

/**
 * The defaults describe a user for whom the effect fetches; each test overrides just the condition
 * that it is about.
 */
const createState = ({
  token = '',
  expires = 0,
  csrfAuth = 'csrf',
  rehydrated = true,
  appState = 'active',
} = {}) => ({
  appShared: { appState },
  auth: { authenticated: true, csrfAuth },
  webSocket: { authToken: token, authTokenExpires: expires, _persist: { rehydrated } },
})

const setUp = (initial = createState()) => {
  const netInfoStatus$ = new BehaviorSubject<NetInfoStatus>('CONNECTED')
  const replies: { succeed: (token?: string) => void; fail: () => void }[] = []
  // Each call leaves a promise open and adds its two ends to replies, so the length of replies is
  // the number of requests made.
  const request = () =>
    new Promise<{ data: { result: { token: string } } }>((resolve, reject) =>
      replies.push({
        succeed: token => resolve({ data: { result: { token: token as string } } }),
        fail: () => reject(new Error('Network request failed')),
      }),
    )
  const stored: unknown[] = []
  const store = (token: string) => {
    stored.push(token)
    return setAuthToken(token)
  }
  const effect = createTokenEffect(
    { validToken: validWebSocketAuthTokenSelector, request, store },
    { netInfoStatus$, scheduler: asyncScheduler },
  )
  const { setState } = runEffect(effect, initial)
  // The async variant also lets promise callbacks run between timers. With the plain one a settled
  // reply would not reach the effect in time.
  return { setState, netInfoStatus$, replies, stored, wait: vi.advanceTimersByTimeAsync }
}

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

it('asks for a token once the user is signed in and holds none that is valid', async () => {
  const { setState, replies, wait } = setUp(createState({ rehydrated: false }))
  // Even a first request waits for a timer of 0 ms, so without this step the check for no requests
  // would prove little.
  await wait(0)
  setState(createState({ token: 'stored', expires: Date.now() + MINUTE }))
  setState(createState({ csrfAuth: '' }))
  setState(createState({ appState: 'background' }))
  await wait(MINUTE)
  expect(replies).toHaveLength(0)

  setState(createState({ token: 'stored', expires: Date.now() }))
  // The token has expired by now, as its expiry must lie after the present moment. This second
  // state lacks one too, so nothing changes for the effect and one request is made, not two.
  setState(createState())
  await wait(0)
  expect(replies).toHaveLength(1)
})

it('tries again after a growing pause, or as soon as the device is online again', async () => {
  const { netInfoStatus$, replies, stored, wait } = setUp()
  await wait(0)
  replies[0]?.fail()
  await wait(2999)
  expect(replies).toHaveLength(1)
  await wait(1)
  expect(replies).toHaveLength(2)

  // A reply without a token counts as a failure, so the second pause applies: 6000 ms after the
  // first of 3000.
  replies[1]?.succeed(undefined)
  await wait(5999)
  expect(replies).toHaveLength(2)
  // The subject repeats its current status to each new subscriber, and the retrier skips that one.
  // Only a fresh CONNECTED cuts the pause short.
  netInfoStatus$.next('OFFLINE')
  netInfoStatus$.next('CONNECTED')
  await wait(0)
  expect(replies).toHaveLength(3)
  replies[2]?.succeed('token')
  await wait(MINUTE)
  expect(stored).toEqual(['token'])
  expect(replies).toHaveLength(3)
})

it('gives up a try after 20 seconds, and ignores an answer that comes later', async () => {
  const { replies, stored, wait } = setUp()
  // 20 seconds until the timeout and 3 of pause bring the second request.
  await wait(23_000)
  expect(replies).toHaveLength(2)
  replies[0]?.succeed('late')
  await wait(0)
  expect(stored).toEqual([])
  replies[1]?.succeed('token')
  await wait(0)
  expect(stored).toEqual(['token'])
})

it('stores no token for a user who has signed out meanwhile', async () => {
  const { setState, replies, stored, wait } = setUp()
  await wait(0)
  // Signing out switches the effect away from the running request, so its answer has no reader
  // left.
  setState(createState({ csrfAuth: '' }))
  replies[0]?.succeed('token')
  await wait(MINUTE)
  expect(stored).toEqual([])
  expect(replies).toHaveLength(1)
})

it('pauses longer each time before it replaces a token that was refused at once', async () => {
  const { setState, replies, wait } = setUp()
  await wait(0)
  for (const pause of [3000, 6000, 12_000]) {
    const count = replies.length
    replies.at(-1)?.succeed('token')
    await wait(1000)
    // The token has to appear and vanish again: the effect acts on changes only. It vanishes 1000
    // ms after its arrival, within the 10 seconds that count as a refusal, so the pauses double
    // from 3000 ms.
    setState(createState({ token: 'token', expires: Date.now() + MINUTE }))
    setState(createState())
    await wait(pause - 1)
    expect(replies).toHaveLength(count)
    await wait(1)
    expect(replies).toHaveLength(count + 1)
  }
})
