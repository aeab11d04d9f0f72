/*
 * Runs the feed effects in a real store against a fake server that takes the place of the global
 * WebSocket. The server, the store and the feeds are shared by the tests, so sockets pile up over
 * the run and helpers pick the newest or the unclosed ones. Before each test the page is hidden
 * and shown again, which gives it new connections. The tests then change visibility, network,
 * tokens or flags and look at the sockets, the state and the service log.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest'
import { appSharedReducer } from '@veltra/app-shared/appShared'
import { setFeatureFlags } from '@veltra/app-shared/appShared/actions'
import { authReducer, setAuthenticated } from '@veltra/authentication/auth'
import { createStore } from '@veltra/framework/createStore'
import { createModuleManager, moduleManager } from '@veltra/framework/moduleManager'
import { serviceLog } from '@veltra/platform/serviceLog'
import { webSocketEffects } from './effects'
import { webSocketAuthV2Service, webSocketV2FrontendService } from './services'
import { clearWebSocketDebugMessages, setAuthToken, setEquitiesDataToken } from './state/actions'
import { webSocketReducer } from './state/reducer'
import {
  isNotRehydrated,
  messagesLoggedSelector,
  validEquitiesWebSocketDataTokenSelector,
  validWebSocketAuthTokenSelector,
} from './state/selectors'
import { createFakeServer } from './test/createFakeServer'

const server = createFakeServer()
// Has to be a plain function: an arrow function can't be called with new. The object it returns
// takes the place of the instance.
vi.stubGlobal('WebSocket', function (url: string) {
  return server.createSocket(url, {})
})
// Goes to the shared manager, where the feeds look for their addresses, and not to the one made
// for the store below. The public v2 feed has no address, so four feeds are expected in these
// tests.
moduleManager.configureModule('webSocket', {
  v1: { public: { url: 'v1' }, private: { url: 'v1-private' } },
  v2: { private: { url: 'v2-private' } },
  v2Frontend: { public: { url: 'frontend' } },
})

const modules = createModuleManager()
modules.defineModule('test', () => ({
  reducers: { appShared: appSharedReducer, auth: authReducer, webSocket: webSocketReducer },
  effects: webSocketEffects,
}))
const recordError = vi.fn()
const { store, persistor } = createStore({
  middleware: [],
  enhanceReducer: reducer => reducer,
  recordError,
  modules,
})

/**
 * Earlier connections to the same address stay in the list, so the search runs from the end.
 */
const latest = (url: string) => {
  const socket = server.sockets.findLast(socket => socket.url === url)
  if (!socket) throw new Error(`${url} has not been opened`)
  return socket
}
/**
 * Whatever is not closed counts, also a socket that is still connecting. A feed connected twice
 * would show up as a repeated address.
 */
const getOpenFeeds = () => server.sockets.filter(({ readyState }) => readyState !== 3).map(({ url }) => url)

/**
 * The value is changed before the event is sent, because listeners read it when they hear the
 * event. The same holds for the network below.
 */
const setVisibility = (state: DocumentVisibilityState) => {
  vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state)
  document.dispatchEvent(new Event('visibilitychange'))
}
const setOnline = (isOnline: boolean) => {
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(isOnline)
  window.dispatchEvent(new Event(isOnline ? 'online' : 'offline'))
}

const acceptAll = () => {
  // 0 is the connecting state; sockets that are open or closed already are left alone.
  for (const socket of server.sockets) if (socket.readyState === 0) socket.accept()
}

// Waits until the stored state has been read back, so that no test begins while it is being
// restored.
beforeAll(() => vi.waitFor(() => expect(isNotRehydrated(store.getState())).toBe(false)))
beforeEach(() => {
  // The fake clock comes first: the connections opened by the next steps then set their timers on
  // it.
  vi.useFakeTimers()
  setVisibility('hidden')
  setVisibility('visible')
  acceptAll()
})
afterEach(() => {
  vi.useRealTimers()
  expect(recordError).not.toHaveBeenCalled()
})

// The expected order is the one in which the feeds are started, private ones first.
it('keeps the configured feeds open while the app is in use and online', () => {
  const all = ['v1-private', 'v2-private', 'v1', 'frontend']
  expect(getOpenFeeds()).toEqual(all)
  setOnline(false)
  expect(getOpenFeeds()).toEqual([])
  setOnline(true)
  expect(getOpenFeeds()).toEqual(all)
  setVisibility('hidden')
  // Would open a socket that had been left connecting; none may be there.
  acceptAll()
  expect(getOpenFeeds()).toEqual([])
})

// The two cases differ in whether the app is hidden or visible while the network is away. In both,
// the feeds must come back exactly once.
it.each([
  ['before its user returns', [() => setVisibility('hidden')], [() => setVisibility('visible')]],
  ['after its user has returned', [() => setVisibility('hidden'), () => setVisibility('visible')], []],
])('connects each feed once more when the network changes %s', (_when, before, after) => {
  const all = getOpenFeeds()
  before.forEach(change => change())
  acceptAll()
  setOnline(false)
  // A minute is long enough for a forgotten reconnect timer to show itself.
  vi.advanceTimersByTime(60_000)
  expect(getOpenFeeds()).toEqual([])
  setOnline(true)
  after.forEach(change => change())
  acceptAll()
  vi.advanceTimersByTime(5000)
  // Comparing the whole list finds a missing feed as well as a doubled one.
  expect(getOpenFeeds()).toEqual(all)
})

it('stays silent when the network changes while nobody sees the app', () => {
  setVisibility('hidden')
  setOnline(false)
  // The return of the network alone must not open the feeds; the app has to be visible too.
  setOnline(true)
  vi.advanceTimersByTime(5000)
  expect(getOpenFeeds()).toEqual([])
})

describe('a token that a feed refuses', () => {
  it.each([
    ['v1-private', { errorMessage: 'ESession:Invalid session' }],
    ['v2-private', { error: "Token doesn't match current session" }],
  ])('is dropped, and %s starts anew', (url, refusal) => {
    store.dispatch(setAuthToken('old'))
    const socket = latest(url)
    // Carries both fields, as one feed reports errors in errorMessage and the other in error. An
    // unrelated error must leave the token in place.
    socket.say({ error: 'Something else', errorMessage: 'Something else' })
    expect(validWebSocketAuthTokenSelector(store.getState())).toBe('old')

    socket.say(refusal)
    expect(validWebSocketAuthTokenSelector(store.getState())).toBeUndefined()
    // A new socket for this address and still four unclosed ones: the refused connection was
    // replaced, not joined by another.
    expect(latest(url)).not.toBe(socket)
    expect(getOpenFeeds()).toHaveLength(4)
  })

  it.each([
    ['v1', { errorMessage: 'Invalid equities auth token' }],
    ['frontend', { error: 'Invalid ticker auth token' }],
  ])('is dropped by %s alone when it is that of market data', (url, refusal) => {
    store.dispatch(setEquitiesDataToken('old'))
    const socket = latest(url)
    socket.say(refusal)
    expect(validEquitiesWebSocketDataTokenSelector(store.getState())).toBeUndefined()
    // Only the market data token is dropped. The connection stays, since the rest of what it
    // carries does not depend on that token.
    expect(latest(url)).toBe(socket)
  })
})

it('reports errors when it is asked to, and never a token', () => {
  const report = () => latest('v2-private').say({ error: 'Refused', request: { token: 'secret' } })
  const getReports = () => serviceLog.filter(({ call }) => call === 'captureMessage')
  // With the flag not set, the error is not reported. The same error is sent again below with the
  // flag on, so the single report belongs to the second.
  report()
  expect(getReports()).toEqual([])
  store.dispatch(setFeatureFlags({ enableSubscriptionErrorStatusLogging: true }))
  report()
  expect(getReports()).toHaveLength(1)

  // The token is now in the subscription sent as well as in the answer, two more ways for it to
  // reach the log.
  const subscription = webSocketAuthV2Service.balances('secret').subscribe()
  latest('v2-private').say({ method: 'subscribe', success: true, result: { token: 'secret' } })
  expect(serviceLog.map(({ data }) => data)).toContainEqual(
    expect.objectContaining({ message: 'subscribed' }),
  )
  expect(JSON.stringify(serviceLog)).not.toContain('secret')
  // The service outlives this test; left subscribed, it would send the message again on each later
  // connection.
  subscription.unsubscribe()
})

describe('the message log', () => {
  const log = () => messagesLoggedSelector(store.getState())
  const hear = (id: number) => latest('frontend').say({ id })

  // Logging is off unless this flag is set. The cleanup empties the log too, as the store is
  // shared.
  beforeEach(() => void store.dispatch(setFeatureFlags({ enableWebSocketDebugScreen: true })))
  afterEach(() => {
    store.dispatch(setFeatureFlags({}))
    store.dispatch(clearWebSocketDebugMessages())
  })

  it('is written in batches, newest first and without tokens', () => {
    const dispatch = vi.fn()
    // The listener is called once for each dispatch, which makes it a count of the writes.
    const stop = store.subscribe(dispatch)
    hear(1)
    webSocketV2FrontendService.send({ method: 'subscribe', params: { channel: 'ticker', token: 'secret' } })
    hear(2)
    vi.advanceTimersByTime(1000)
    stop()
    const version = 'FRONTEND'
    expect(log()).toEqual([
      { version, isIncoming: true, message: { id: 2 } },
      {
        version,
        isIncoming: false,
        message: { method: 'subscribe', params: { channel: 'ticker', token: '[hidden]' } },
      },
      { version, isIncoming: true, message: { id: 1 } },
    ])
    // Three messages within a second make one write, so a busy feed does not update the store for
    // each frame.
    expect(dispatch).toHaveBeenCalledTimes(1)

    // Turning the flag off stops the log but keeps what it holds.
    store.dispatch(setFeatureFlags({}))
    hear(3)
    vi.advanceTimersByTime(1000)
    expect(log()).toHaveLength(3)
  })

  it('keeps the newest 5000', () => {
    // Two more than the log holds, all in one batch: messages 1 and 2 fall out, and 5002 stands
    // first.
    for (let id = 1; id <= 5002; id++) hear(id)
    vi.advanceTimersByTime(1000)
    expect(log()).toHaveLength(5000)
    expect(log()[0]?.message).toEqual({ id: 5002 })
  })

  it('holds nothing of a user who has signed out, not even what was about to be written', () => {
    hear(1)
    vi.advanceTimersByTime(1000)
    // Still waiting for its batch when the user signs out, while the first message is already in
    // the store. Both have to go.
    hear(2)
    store.dispatch(setAuthenticated(false))
    vi.advanceTimersByTime(1000)
    expect(log()).toEqual([])
    hear(3)
    vi.advanceTimersByTime(1000)
    // Signing out empties the log but does not stop it.
    expect(log()).toHaveLength(1)
  })
})

it('never writes a token to the storage', async () => {
  store.dispatch(setAuthToken('private-token'))
  // Writes what is still pending; without it the check could pass merely because nothing had been
  // stored yet.
  await persistor.flush()
  expect(validWebSocketAuthTokenSelector(store.getState())).toBe('private-token')
  expect(JSON.stringify({ ...localStorage })).not.toContain('private-token')
})
