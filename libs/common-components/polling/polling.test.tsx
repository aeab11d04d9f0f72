import { act, render, renderHook } from '@testing-library/react'
import type { PropsWithChildren } from 'react'
import { Provider } from 'react-redux'
import { createStore, type UnknownAction } from 'redux'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { Poller, startInvoking, stopInvoking, useDataFetching, useIsLoadingFirstTime } from './index'

const screen = vi.hoisted(() => ({ isFocused: true }))
vi.mock('@react-navigation/native', () => ({ useIsFocused: () => screen.isFocused }))

const phone = vi.hoisted(() => ({
  state: 'active',
  tell: undefined as undefined | ((state: string) => void),
}))
vi.mock('@veltra/platform/appState', async () => {
  const { Subject } = await import('rxjs')
  const appState$ = new Subject<string>()
  phone.tell = state => {
    phone.state = state
    appState$.next(state)
  }
  return { appState$, getAppState: () => phone.state }
})
vi.mock('@veltra/authentication/auth', () => ({
  isAuthenticatedSelector: ({ isSignedIn }: { isSignedIn: boolean }) => isSignedIn,
}))
vi.mock('@veltra/app-shared/polling/getPollingInterval', () => ({ getPollingInterval: () => 10_000 }))

type State = ReturnType<typeof createState>
const createState = ({ isOld = false, isSignedIn = true, connectionStatus = 'CONNECTED' } = {}) => ({
  isSignedIn,
  appShared: { connectionStatus },
  api: { dataRequiringUpdate: { balances: isOld } },
})

const setUp = (initial: State) => {
  const sent: string[] = []
  const store = createStore((state: State = initial, action: UnknownAction) => {
    if (action.type === 'SET') return action.state as State
    if (!action.type.startsWith('@@')) sent.push(action.type)
    return state
  })
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>
  const set = (state: State) => act(() => void store.dispatch({ type: 'SET', state }))
  return { sent, set, wrapper }
}

const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms))
const leaveFor = async (ms: number) => {
  act(() => phone.tell?.('background'))
  await pass(ms)
  act(() => phone.tell?.('active'))
}
const fetch = () => ({ type: 'FETCH' })
const poll = () => ({ type: 'POLL' })

beforeEach(() => {
  vi.useFakeTimers()
  screen.isFocused = true
  phone.state = 'active'
})
afterEach(() => void vi.useRealTimers())

it('waits an interval after each run, and keeps one poller a key', async () => {
  const first = vi.fn()
  const runs: number[] = []
  const start = Date.now()
  startInvoking('key', first, 10_000)
  startInvoking(
    'key',
    async () => {
      runs.push(Date.now() - start)
      await new Promise(resolve => setTimeout(resolve, 2000))
      if (runs.length === 3) stopInvoking('key')
    },
    10_000,
  )
  await vi.advanceTimersByTimeAsync(100_000)
  expect(runs).toEqual([10_000, 22_000, 34_000])
  expect(first).not.toHaveBeenCalled()
})

it('fetches old data on focus, and polls while the screen is seen', async () => {
  const { sent, set, wrapper } = setUp(createState({ isOld: true }))
  const { rerender } = renderHook(() => useDataFetching({ fetch, poll, needsRefreshKey: 'balances' }), {
    wrapper,
  })
  expect(sent).toEqual(['FETCH'])
  set(createState())
  await pass(10_000)
  expect(sent).toEqual(['FETCH', 'POLL'])

  await leaveFor(25_000)
  expect(sent).toEqual(['FETCH', 'POLL'])
  await leaveFor(31_000)
  expect(sent).toEqual(['FETCH', 'POLL', 'API/REFRESH/MARK_REQUIRING_UPDATE'])

  screen.isFocused = false
  rerender()
  await pass(60_000)
  expect(sent).toHaveLength(3)
})

it('does not begin to poll with a fetch that is asked for offline', async () => {
  const { sent, wrapper } = setUp(createState({ connectionStatus: 'OFFLINE' }))
  const { result, unmount } = renderHook(() => useDataFetching({ fetch, poll }), { wrapper })
  act(() => result.current.fetch(true))
  unmount()
  await pass(60_000)
  expect(sent).toEqual(['FETCH'])
})

it.each([
  ['the data is new', createState(), {}],
  ['nobody is signed in', createState({ isOld: true, isSignedIn: false }), { requiresAuth: true }],
  ['the device is offline', createState({ isOld: true, connectionStatus: 'OFFLINE' }), {}],
  ['another request is under way', createState({ isOld: true }), { loadingSelector: () => true }],
])('fetches nothing while %s', (_name, state, options) => {
  const { sent, wrapper } = setUp(state)
  renderHook(() => useDataFetching({ fetch, needsRefreshKey: 'balances', ...options }), { wrapper })
  expect(sent).toEqual([])
})

it('does not repeat at once what has failed', async () => {
  const { sent, set, wrapper } = setUp(createState({ isOld: true }))
  const isLoading = { current: false }
  renderHook(
    () => useDataFetching({ fetch, needsRefreshKey: 'balances', loadingSelector: () => isLoading.current }),
    { wrapper },
  )
  for (const next of [true, false, true, false]) {
    isLoading.current = next
    set(createState({ isOld: true }))
  }
  expect(sent).toEqual(['FETCH'])
})

it('fetches anew for another market, also when the first one was known late', () => {
  const { sent, wrapper } = setUp(createState())
  const { rerender } = renderHook(
    ({ pair }: { pair?: string }) => useDataFetching({ fetch, needsRefreshDeps: pair }),
    { wrapper, initialProps: {} },
  )
  rerender({ pair: 'XBTUSD' })
  expect(sent).toEqual([])
  rerender({ pair: 'ETHUSD' })
  expect(sent).toEqual(['FETCH'])
})

it('fetches another market once the request under way has ended, and polls that one', async () => {
  const { sent, set, wrapper } = setUp(createState({ isOld: true }))
  const isLoading = { current: false }
  const { rerender } = renderHook(
    ({ pair }: { pair: string }) =>
      useDataFetching({
        fetch: () => ({ type: `FETCH ${pair}` }),
        poll: () => ({ type: `POLL ${pair}` }),
        needsRefreshKey: 'balances',
        needsRefreshDeps: pair,
        loadingSelector: () => isLoading.current,
      }),
    { wrapper, initialProps: { pair: 'XBTUSD' } },
  )
  isLoading.current = true
  rerender({ pair: 'ETHUSD' })
  expect(sent).toEqual(['FETCH XBTUSD'])
  isLoading.current = false
  set(createState())
  await pass(10_000)
  expect(sent).toEqual(['FETCH XBTUSD', 'FETCH ETHUSD', 'POLL ETHUSD'])
})

it('polls for the signed-in user at a fixed rate', async () => {
  const { sent, set, wrapper } = setUp(createState({ isSignedIn: false }))
  render(<Poller fetchAction={fetch} pollAction={poll} />, { wrapper })
  await pass(10_000)
  expect(sent).toEqual([])
  set(createState())
  await pass(20_000)
  expect(sent).toEqual(['FETCH', 'POLL', 'POLL'])
  await leaveFor(60_000)
  expect(sent).toHaveLength(3)
})

const DataPoller = () => {
  useDataFetching({ fetch, poll, forceInitFetch: true })
  return null
}

it.each([
  ['a poller', () => <Poller fetchAction={fetch} pollAction={poll} />],
  ['a data hook', DataPoller],
])('waits with %s that begins in the background until the app is seen', async (_name, Part) => {
  phone.state = 'background'
  const { sent, wrapper } = setUp(createState())
  render(<Part />, { wrapper })
  await pass(60_000)
  expect(sent).toEqual(['FETCH'])
  act(() => phone.tell?.('active'))
  await pass(10_000)
  expect(sent).toEqual(['FETCH', 'POLL'])
})

it('counts as the first load until one has ended', () => {
  const { result, rerender } = renderHook(({ isLoading }) => useIsLoadingFirstTime(isLoading, true), {
    initialProps: { isLoading: false },
  })
  const seen = [result.current]
  for (const isLoading of [true, false, true]) {
    rerender({ isLoading })
    seen.push(result.current)
  }
  expect(seen).toEqual([true, true, false, false])
})
