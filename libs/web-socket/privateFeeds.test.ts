/*
 * Runs the private feeds against a sandbox exchange on real sockets, from the sign-in to the
 * snapshots of the account. The first test drives the whole list of effects through a store, the
 * repeated one a feed of its own, and the last the shared futures service. They share the sandbox,
 * the session cookie and the module configuration, and the later tests live on the sign-in of the
 * first, so their order matters. Timers are real; where time has to pass, `Date.now` is moved, and
 * the sandbox reads the same clock.
 */
import { distinctUntilChanged, EMPTY, filter, map, merge, switchMap } from 'rxjs'
import { afterAll, beforeAll, expect, it, vi } from 'vitest'
import { WebSocket } from 'ws'
import { SessionType } from '@veltra/api/enumerations'
import {
  getFuturesApiSession,
  getTradeWebSocketsToken,
  initSession,
  login,
} from '@veltra/api/operations/sessions'
import { setVwebRequestConfig } from '@veltra/api/runtime/requestConfig'
import { segmentation } from '@veltra/api/segmentation'
import { appReady, appSharedReducer } from '@veltra/app-shared/appShared'
import { authReducer, setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { createStore } from '@veltra/framework/createStore'
import type { Effect } from '@veltra/framework/effects'
import { createModuleManager, moduleManager } from '@veltra/framework/moduleManager'
import { solveChallenge } from '../../apps/sandbox/accounts/proofOfWork'
import { createSandbox, type Sandbox } from '../../apps/sandbox/createSandbox'
import { NO_FAULTS, type FaultChange } from '../../apps/sandbox/faults'
import { webSocketEffects } from './effects'
import { futuresWebSocketService, webSocketAuthV2Service } from './services'
import { setAuthToken } from './state/actions'
import { webSocketReducer } from './state/reducer'
import { validWebSocketAuthTokenSelector } from './state/selectors'
import { WebSocketAuthService } from './version2'

const soon = { interval: 10 }
const MINUTE = 60_000
const TOKEN_PATH = '/session/trade-websocket'

let sandbox: Sandbox
let address: string
let cookie = ''

/** What the balances and the open orders do: they follow the token that is valid. */
const followAccount$: Effect = (_action$, state$) =>
  state$.pipe(
    map(validWebSocketAuthTokenSelector),
    distinctUntilChanged(),
    switchMap(token =>
      token ? merge(webSocketAuthV2Service.balances(token), webSocketAuthV2Service.executions(token)) : EMPTY,
    ),
  )

const createTestStore = () => {
  const modules = createModuleManager()
  modules.defineModule('test', () => ({
    reducers: { appShared: appSharedReducer, auth: authReducer, webSocket: webSocketReducer },
    effects: [...webSocketEffects, followAccount$],
  }))
  return createStore({ middleware: [], enhanceReducer: reducer => reducer, recordError: vi.fn(), modules })
    .store
}

const signIn = async () => {
  const { data } = await initSession()
  const { response } = await login({
    payload: {
      username: 'maya',
      password: 'sunny-market-42!',
      device_name: 'test',
      session_type: SessionType.Standard,
    },
    headers: { 'x-pow': solveChallenge(String(data.result.challenge2)) },
  })
  // Keeps the name and value of each cookie and drops its attributes: `a=1; Path=/` becomes `a=1`.
  cookie = response.headers
    .getSetCookie()
    .map(text => text.split(';')[0])
    .join('; ')
  return response.headers.get('x-internal-auth') ?? ''
}

const countTokenRequests = () => sandbox.requests.filter(({ path }) => path === TOKEN_PATH).length

beforeAll(async () => {
  // Tests that let hours pass take the exchange along.
  sandbox = await createSandbox({ now: () => Date.now() })
  address = sandbox.url.replace('http', 'ws')
  setVwebRequestConfig({ config: { domain: sandbox.url, segmentation } })
  // The services read their address when they are first used, so this has to come before.
  moduleManager.configureModule('webSocket', {
    v2: { private: { url: `${address}/ws/v2/private` } },
    futures: { url: `${address}/ws/futures` },
  })
  // This class takes headers as a third argument, which the futures session needs for its
  // handshake.
  vi.stubGlobal('WebSocket', WebSocket)
  // A browser would keep the cookie by itself.
  const send = fetch
  // The cookie is read at each request, so a sign-in counts from the next one on.
  vi.stubGlobal('fetch', (url: string, options: RequestInit) =>
    send(url, { ...options, headers: { ...options.headers, cookie } }),
  )
})

afterAll(async () => {
  webSocketAuthV2Service.close()
  futuresWebSocketService.close()
  await sandbox.close()
})

const loseConnectionForAMoment = () => {
  for (const name of ['offline', 'online']) {
    // The property has to change before the event goes out, or a listener that reads it would see
    // the old state.
    vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(name === 'online')
    window.dispatchEvent(new Event(name))
  }
}

const now = Date.now
/**
 * Counts from the real clock, not from the last call: 16 minutes and then 17 make one minute more,
 * not 33.
 */
const letTimePass = (milliseconds: number) =>
  vi.spyOn(Date, 'now').mockImplementation(() => now() + milliseconds)

it('shows the account again whatever becomes of the token', async () => {
  const snapshots: unknown[] = []
  const errors: unknown[] = []
  webSocketAuthV2Service.socket.subscribe(message => {
    if (message.type === 'snapshot') snapshots.push(message.channel)
    if (message.error) errors.push(message.error)
  })
  const seeAccount = async () => {
    // Asks for exactly one snapshot of each, balances first. Emptying the list afterwards makes
    // the next call wait for new ones.
    await vi.waitFor(() => expect(snapshots).toEqual(['balances', 'executions']), soon)
    snapshots.length = 0
  }

  const store = createTestStore()
  // The second answer says that all is well, but holds nothing.
  sandbox.setFaults({ refuse: [503, 200].map(status => ({ path: TOKEN_PATH, status })) })
  const csrfAuth = await signIn()
  store.dispatch(setAuthenticated(true))
  store.dispatch(setCsrfAuth(csrfAuth))
  // The three requests are the 503, the empty 200 and the one that is answered in full. Until then
  // each try plays a short loss of connection, and the failed expectation makes `waitFor` try
  // again.
  await vi.waitFor(() => {
    if (countTokenRequests() < 3) loseConnectionForAMoment()
    expect(countTokenRequests()).toBe(3)
  }, soon)
  await seeAccount()

  letTimePass(16 * MINUTE)
  store.dispatch(appReady())
  await seeAccount()
  expect(countTokenRequests()).toBe(4)
  expect(errors).toEqual([])

  letTimePass(17 * MINUTE)
  // The feed refuses this token, `renewSession` opens a new connection, and the fifth request
  // brings a token that works.
  store.dispatch(setAuthToken('of another session'))
  await seeAccount()
  expect(countTokenRequests()).toBe(5)
  expect(errors).toEqual(['ESession:Invalid session'])
  // The sandbox lives on for the next tests and reads this clock too.
  vi.spyOn(Date, 'now').mockRestore()
})

it.each<[string, FaultChange]>([
  ['drops its sockets', { dropSockets: true }],
  ['lets nobody connect', { dropSockets: true, refuseSockets: true }],
  ['goes silent', { silent: true }],
  ['talks nonsense', { garbled: true }],
])('asks once for new balances after the exchange %s', async (_name, fault) => {
  // Needs the cookie that `signIn` left behind in the test above.
  const { data } = await getTradeWebSocketsToken()
  const feed = new WebSocketAuthService(`${address}/ws/v2/private`, 'V2_PRIVATE', undefined, {
    timeoutMs: 1200,
    reconnectDelay: () => 20,
  })
  const requests = vi.fn()
  const snapshots = vi.fn()
  const heartbeats = vi.fn()
  const errors = vi.fn()
  feed.outgoingSocket.subscribe(requests)
  feed.socket.pipe(filter(({ channel }) => channel === 'heartbeat')).subscribe(heartbeats)
  feed.socket.pipe(filter(({ type }) => type === 'snapshot')).subscribe(snapshots)
  feed.error$.subscribe(errors)
  feed.balances(data.result.token).subscribe()
  feed.start()
  await vi.waitFor(() => expect(snapshots).toHaveBeenCalledTimes(1), soon)
  // Only of a feed that sends them can silence be told from rest.
  await vi.waitFor(() => expect(heartbeats).toHaveBeenCalled(), soon)

  sandbox.setFaults(fault)
  // The fault stays until the feed has failed: a dropped socket by its close event, a silent or
  // garbled one when `openConnection` next looks.
  await vi.waitFor(() => expect(errors).toHaveBeenCalled(), soon)
  sandbox.setFaults(NO_FAULTS)
  await vi.waitFor(() => expect(snapshots).toHaveBeenCalledTimes(2), soon)
  // One request for each connection that opened; attempts that fail to open send nothing.
  expect(requests).toHaveBeenCalledTimes(2)
  feed.close()
})

/** The futures venue has a session of its own, which the exchange's opens. */
const signInToFutures = async () => {
  const { data } = await getFuturesApiSession()
  const response = await fetch(String(data.result.redirect_url), {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(data.result),
  })
  const lines = response.headers.getSetCookie()
  return lines.map(line => line.split(';')[0]).join(';')
}

it('opens the futures account with the session of the handshake', async () => {
  const feed = futuresWebSocketService
  const heard: unknown[] = []
  // An alert names no feed, so its event stands in.
  feed.subscriptionMessages.subscribe(message => heard.push(message.feed ?? message.event))
  feed.balances().subscribe()
  feed.trades('PF_XBTUSD').subscribe()
  feed.start()
  await vi.waitFor(() => expect(heard).toEqual(expect.arrayContaining(['alert', 'trade_snapshot'])), soon)

  // The session comes with the handshake, so the open connection can't gain one. Both
  // subscriptions live on through `close` and join the new connection.
  feed.close()
  feed.start({ cookie: await signInToFutures() })
  await vi.waitFor(() => expect(heard).toContain('balances_snapshot'), soon)
})
