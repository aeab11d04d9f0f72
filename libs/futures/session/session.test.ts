import { BehaviorSubject, Observable, Subject } from 'rxjs'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { appStateChanged, setFeatureFlags } from '@veltra/app-shared/appShared'
import * as tracking from '@veltra/app-shared/tracking'
import { createClock } from '@veltra/testing/runEffect'
import { startStore } from '@veltra/testing/startStore'
import type { Connection, FeedMessage } from '@veltra/web-socket/openConnection'
import { futuresResetSession, setFuturesError, setFuturesSignedIn } from '../slice/actions'
import { checkFuturesSessionActive } from './checkFuturesSessionActive'
import { createFuturesSocketEffects } from './socket.effects'

const HOUR = 3_600_000

const tokenEnding = (hoursAgo: number) =>
  `head.${btoa(JSON.stringify({ exp: (Date.now() - hoursAgo * HOUR) / 1000 }))}`

beforeEach(() => void vi.spyOn(tracking, 'trackEvent').mockReturnValue(undefined))
afterEach(() => void vi.restoreAllMocks())

describe('a stored session', () => {
  it.each<[string, string | undefined, boolean | Error, isActive: boolean, isRemoved: boolean]>([
    ['counts a while after its end', tokenEnding(11), true, true, false],
    ['ends in the end', tokenEnding(13), true, false, false],
    ['is forgotten when the venue has ended it', tokenEnding(0), false, false, true],
    ['is not there at first', undefined, false, false, false],
    ['of somebody else is not taken over', undefined, true, false, false],
    ['is forgotten when nobody can read it', 'garbage', true, false, true],
    ['is forgotten when the venue is out of reach', tokenEnding(0), new Error('lost'), false, true],
  ])('%s', async (_title, sessionPayload, isSignedIn, isActive, isRemoved) => {
    const signOut = vi.fn(async () => {})
    const client = {
      signOut,
      restoreSession: async () => ({ sessionPayload, sessionSignature: sessionPayload }),
      getIsSignedIn: async () => {
        if (isSignedIn instanceof Error) throw isSignedIn
        return isSignedIn
      },
    }
    expect(await checkFuturesSessionActive(client)).toBe(isActive)
    expect(signOut.mock.calls.length > 0).toBe(isRemoved)
  })
})

const setUp = () => {
  const clock = createClock()
  const [socket, error$] = [new Subject<FeedMessage>(), new Subject<unknown>()]
  const log: string[] = []
  const feed = {
    socket,
    error$,
    isOpen: false,
    socketSubject: new BehaviorSubject<Connection | null>(null),
    start: () => void log.push('start'),
    close: () => void log.push('close'),
    balances: () =>
      new Observable<never>(() => {
        log.push('balances')
        return () => void log.push('no balances')
      }),
  }
  const { store, dispatched } = startStore(Object.values(createFuturesSocketEffects(feed, clock)))
  const take = async (milliseconds = 0) => {
    await clock.pass(milliseconds)
    return log.splice(0)
  }
  return { store, dispatched, socket, error$, take, clock }
}

const IN_REACH = setFeatureFlags({ futuresEnabled: true, futuresTradingCountryRestrictions: [] })
const REFUSED = { event: 'alert', message: 'Failed to subscribe to authenticated feed' }

describe('the connection to the venue', () => {
  it('is made anew with the session, and ends in the background', async () => {
    const { store, take } = setUp()
    await take()
    store.dispatch(IN_REACH)
    expect(await take()).toEqual(['close', 'start'])
    store.dispatch(setFuturesSignedIn(true))
    expect(await take()).toEqual(['close', 'start', 'balances'])
    store.dispatch(appStateChanged('background'))
    expect(await take()).toEqual(['no balances', 'close'])
  })

  it('tells of a loss only when it lasts, and until it is over', async () => {
    const { store, dispatched, socket, error$, clock } = setUp()
    store.dispatch(IN_REACH)
    const told = () => dispatched.filter(({ type }) => type === setFuturesError.type).splice(-1)
    await clock.pass()
    dispatched.length = 0
    error$.next(new Error('lost'))
    await clock.pass(4000)
    socket.next({ feed: 'heartbeat' })
    await clock.pass(9000)
    expect(told()).toEqual([])
    error$.next(new Error('lost'))
    await clock.pass(5000)
    expect(told()).toEqual([setFuturesError('websocket', 'lost')])
    socket.next({ feed: 'heartbeat' })
    expect(told()).toEqual([setFuturesError('websocket', null)])
  })

  it('tells of a loss again after the app was in the background', async () => {
    const { store, error$, clock } = setUp()
    store.dispatch(IN_REACH)
    const toldAfterLoss = async () => {
      error$.next(new Error('lost'))
      await clock.pass(5000)
      return store.getState().futures.errors.websocket
    }
    expect(await toldAfterLoss()).toBe('lost')
    store.dispatch(appStateChanged('background'))
    store.dispatch(appStateChanged('active'))
    expect(store.getState().futures.errors.websocket).toBeUndefined()
    expect(await toldAfterLoss()).toBe('lost')
  })

  it('leads to a new session when it refuses this one or can’t be read, but not for ever', async () => {
    const { dispatched, socket, error$, take } = setUp()
    const countResets = () => dispatched.filter(({ type }) => type === futuresResetSession.type).length
    socket.next(REFUSED)
    expect(countResets()).toBe(1)
    await take()
    for (let count = 0; count < 4; count++) error$.next(new Error('JSON Parse error: x'))
    expect([countResets(), await take()]).toEqual([3, ['close']])
  })
})
