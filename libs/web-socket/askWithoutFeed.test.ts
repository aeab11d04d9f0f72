/*
 * Checks when requests stand in for a feed: while its data is still owed, and once a feed that has
 * brought it falls silent. The effect runs on a clock moved by hand, a subject plays the feed, and
 * the answers are simply counted.
 */
import { Subject } from 'rxjs'
import { expect, it } from 'vitest'
import { createClock, runEffect } from '@veltra/testing/runEffect'
import { createAskWithoutFeed } from './askWithoutFeed'

/**
 * Signed in, connected and active are what the effect demands before it asks; null orders count as
 * owed.
 */
const createState = (orders: object | null, authenticated = true) => ({
  auth: { authenticated, csrfAuth: 'held' },
  appShared: { appState: 'active', connectionStatus: 'CONNECTED' },
  api: { openOrders: orders },
})

const setUp = () => {
  const clock = createClock()
  const socket = new Subject<object>()
  const effect = createAskWithoutFeed(
    { feed: { socket }, isKnown: ({ api }) => api.openOrders !== null, ask: () => ({ type: 'ASK' }) },
    clock,
  )
  const { answers, setState } = runEffect(effect, createState(null))
  return { clock, socket, setState, count: () => answers.length }
}

it('asks for what the feed owes until it is there, and not for who is signed out', async () => {
  const { clock, setState, count } = setUp()
  await clock.pass(4999)
  expect(count()).toBe(0)
  // The clock stands at 15 000 ms: one request came at 5000 and one more after a polling interval.
  await clock.pass(10_001)
  expect(count()).toBe(2)
  setState(createState(null, false))
  await clock.pass(60_000)
  expect(count()).toBe(2)
})

it('asks again while a feed that has spoken says nothing any more', async () => {
  const { clock, socket, setState, count } = setUp()
  setState(createState({}))
  // Beats 10 seconds apart stay below the 15 seconds of silence allowed, and each starts them
  // anew.
  for (let beat = 0; beat < 5; beat++) {
    await clock.pass(10_000)
    socket.next({})
  }
  expect(count()).toBe(0)
  await clock.pass(25_000)
  expect(count()).toBe(2)
  socket.next({})
  // The beat stopped the polling, and 14 seconds are too few to begin it again.
  await clock.pass(14_000)
  expect(count()).toBe(2)
})
