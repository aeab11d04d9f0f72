import { map, mergeMap } from 'rxjs'
import { afterEach, describe, expect, it, vi } from 'vitest'
import { createAction, type Action } from './createAction'
import { createReducer } from './createReducer'
import { createStore } from './createStore'
import { ofType, type Effect } from './effects'
import { createModuleManager } from './moduleManager'
import { persistReducer, resetSlice } from './persist'
import type { RootState } from './state'

interface Balances {
  owner: string
}

declare module './state' {
  interface RootState {
    testBalances: Balances
  }
}

const ping = createAction('PING', (text: string) => ({ text }))
const pong = createAction('PONG', (text: string) => ({ text }))
const signOut = createAction('SIGN_OUT')

const createRecords = () => {
  const records = new Map<string, string>()
  return {
    records,
    storage: {
      getItem: async (key: string) => records.get(key) ?? null,
      setItem: async (key: string, value: string) => void records.set(key, value),
      removeItem: async (key: string) => void records.delete(key),
    },
  }
}

const startStore = (
  effects: readonly Effect[],
  { storage } = createRecords(),
  laterEffects?: () => Promise<readonly Effect[]>,
) => {
  const modules = createModuleManager()
  const reducer = createReducer<Balances>({ owner: 'nobody' }, on => [
    on(ping, (_state, { payload }) => ({ owner: payload.text })),
  ])
  modules.defineModule('balances', () => ({
    reducers: {
      testBalances: persistReducer<Balances>({ key: 'balances', whitelist: ['owner'], storage }, reducer),
    },
    effects,
    laterEffects,
  }))
  const recordError = vi.fn()
  const { store, persistor } = createStore({
    middleware: [],
    modules,
    recordError,
    enhanceReducer: reduce => (state, action) => {
      if (!state || action.type !== signOut.type) return reduce(state, action)
      return reduce({ testBalances: resetSlice(state.testBalances) } as RootState, action)
    },
  })
  return { store, persistor, recordError, owner: () => store.getState().testBalances.owner }
}

const restored = ({ store }: ReturnType<typeof startStore>) =>
  vi.waitFor(() => expect(store.getState().testBalances).toMatchObject({ _persist: { rehydrated: true } }))

describe('createStore', () => {
  afterEach(() => vi.restoreAllMocks())

  it('records what an effect throws and keeps it and the others running', () => {
    const fragile: Effect = action$ =>
      action$.pipe(
        ofType(ping),
        map(({ payload }) => {
          if (payload.text === 'bad') throw new Error('broken')
          return pong(payload.text)
        }),
      )
    const seen: string[] = []
    const listener: Effect = action$ =>
      action$.pipe(
        ofType(pong),
        mergeMap(({ payload }): Action[] => (seen.push(payload.text), [])),
      )
    const { store, recordError } = startStore([fragile, listener])
    store.dispatch(ping('one'))
    store.dispatch(ping('bad'))
    store.dispatch(ping('two'))
    expect(recordError).toHaveBeenCalledOnce()
    expect(seen).toEqual(['one', 'two'])
  })

  it('starts an effect that fails at once each time after growing pauses, until it works', () => {
    vi.useFakeTimers()
    const startedAt = Date.now()
    const starts: number[] = []
    const broken: Effect = action$ => {
      starts.push(Date.now() - startedAt)
      if (starts.length < 6) throw new Error('broken')
      return action$.pipe(
        ofType(ping),
        map(() => pong('works')),
      )
    }
    const seen: string[] = []
    const listener: Effect = action$ =>
      action$.pipe(
        ofType(pong),
        mergeMap(({ payload }): Action[] => (seen.push(payload.text), [])),
      )
    const { store, recordError } = startStore([broken, listener])
    vi.advanceTimersByTime(60_000)
    expect(starts).toEqual([0, 0, 100, 300, 700, 1500])
    expect(recordError).toHaveBeenCalledTimes(5)
    store.dispatch(ping('one'))
    expect(seen).toEqual(['works'])
    vi.useRealTimers()
  })

  it('records once why effects could not load, and lets them catch up in order when they have', async () => {
    const heard: string[] = []
    const answer: Effect = action$ =>
      action$.pipe(
        ofType(ping),
        map(({ payload }) => (heard.push(payload.text), pong(payload.text))),
      )
    const listener: Effect = action$ =>
      action$.pipe(
        ofType(pong),
        mergeMap(({ payload }): Action[] => (heard.push(`${payload.text}!`), [])),
      )
    const load = vi.fn(async () => [answer, listener])
    const failure = new TypeError('Failed to fetch')
    load.mockRejectedValueOnce(failure).mockRejectedValueOnce(failure)
    vi.useFakeTimers()
    const { store, recordError } = startStore([listener], undefined, load)
    store.dispatch(ping('one'))
    store.dispatch(ping('two'))
    expect(heard).toEqual([])

    await vi.advanceTimersByTimeAsync(10_000)
    expect(load).toHaveBeenCalledTimes(3)
    expect(recordError.mock.calls).toEqual([[failure]])
    expect(heard).toEqual(['one', 'one!', 'two', 'two!'])
    store.dispatch(ping('three'))
    expect(heard.slice(4)).toEqual(['three', 'three!'])
    vi.useRealTimers()
  })

  it("overwrites the last user's record after a sign-out instead of reading it back", async () => {
    const device = createRecords()
    const first = startStore([], device)
    await restored(first)
    first.store.dispatch(ping('alice'))
    await first.persistor.flush()
    first.store.dispatch(signOut())
    expect(first.owner()).toBe('nobody')
    await first.persistor.flush()
    first.persistor.persist()
    await new Promise(resolve => setTimeout(resolve, 10))
    expect(first.owner()).toBe('nobody')

    const next = startStore([], device)
    await restored(next)
    expect(next.owner()).toBe('nobody')
  })
})
