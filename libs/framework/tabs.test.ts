import { afterEach, expect, it, vi } from 'vitest'
import type { RootState } from './state'

afterEach(() => localStorage.clear())

interface Ticket {
  askFirst: boolean
  sent: Readonly<Record<string, number>>
  drafts: Readonly<Record<string, string>>
}

/** A tab has modules of its own, and shares nothing but the storage. After a reload it finds what it had for itself. */
const openTab = async (version = 0, own: Readonly<Record<string, string>> = {}) => {
  vi.resetModules()
  sessionStorage.clear()
  Object.assign(sessionStorage, own)
  const [{ createAction }, { createReducer }, { createStore }, { createModuleManager }, { persistReducer }] =
    await Promise.all([
      import('./createAction'),
      import('./createReducer'),
      import('./createStore'),
      import('./moduleManager'),
      import('./persist'),
    ])
  const change = createAction('CHANGE', (fields: Partial<Ticket>) => fields)
  const reducer = createReducer<Ticket>({ askFirst: true, sent: {}, drafts: {} }, on => [
    on(change, (state, { payload }) => ({ ...state, ...payload })),
  ])
  const modules = createModuleManager()
  const ticket = persistReducer<Ticket>(
    { key: 'ticket', version, whitelist: ['askFirst', 'sent', 'drafts'], drafts: ['drafts'] },
    reducer,
  )
  modules.defineModule('ticket', () => ({ reducers: { ticket } }))
  const { store, persistor } = createStore({
    middleware: [],
    enhanceReducer: root => root,
    recordError: error => expect.unreachable(String(error)),
    modules,
  })
  // Before it has stored anything, as when a browser opens several tabs at once.
  await vi.waitFor(() => expect(persistor.getState().bootstrapped).toBe(true), { interval: 0 })
  const read = () => (store.getState() as RootState & { ticket: Ticket }).ticket
  return {
    read,
    flush: () => persistor.flush(),
    change: (fields: Partial<Ticket>) => store.dispatch(change(fields)),
  }
}

/** What browsers do in all tabs but the one that has written. */
const tellOthers = () =>
  window.dispatchEvent(new StorageEvent('storage', { key: 'veltra/async/persist:ticket' }))

it('leaves what another tab has stored, and follows it in all but its own drafts', async () => {
  const [first, second] = [await openTab(), await openTab()]
  first.change({ askFirst: false, sent: { a: 1 }, drafts: { BTC: 'first' } })
  await first.flush()
  // Not heard yet, so this one writes from an older memory.
  second.change({ sent: { b: 2 }, drafts: { ETH: 'second' } })
  await second.flush()
  expect((await openTab()).read()).toMatchObject({
    askFirst: false,
    sent: { a: 1, b: 2 },
    drafts: { BTC: 'first', ETH: 'second' },
  })

  first.change({ sent: { a: 1, c: 3 } })
  tellOthers()
  await vi.waitFor(() => expect(second.read()).toMatchObject({ askFirst: false, sent: { a: 1, b: 2 } }))
  expect(first.read()).toMatchObject({ sent: { a: 1, b: 2, c: 3 }, drafts: { BTC: 'first' } })
  expect(second.read().drafts).toEqual({ ETH: 'second' })
  await first.flush()
  expect((await openTab()).read().sent).toEqual({ a: 1, b: 2, c: 3 })
})

it('brings back with a reload what was typed in the tab itself, unless somebody else has signed in', async () => {
  const first = await openTab()
  first.change({ drafts: { BTC: 'first' } })
  await first.flush()
  const own = { ...sessionStorage }
  const second = await openTab()
  second.change({ askFirst: false, drafts: { BTC: 'second' } })
  await second.flush()
  const { storedSession } = await import('./storedSession')
  storedSession.mark('https://exchange')
  expect((await openTab(0, own)).read().drafts).toEqual({ BTC: 'second' })
  storedSession.unmark()
  expect((await openTab(0, own)).read()).toMatchObject({ askFirst: false, drafts: { BTC: 'first' } })
})

it('keeps what a full device refuses to store, whatever lies there from before', async () => {
  const tab = await openTab()
  tab.change({ askFirst: false })
  await tab.flush()
  const refuse = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('full', 'QuotaExceededError')
  })
  tab.change({ askFirst: true, sent: { a: 1 } })
  await tab.flush()
  tellOthers()
  await new Promise(resolve => setTimeout(resolve, 20))
  expect(tab.read()).toMatchObject({ askFirst: true, sent: { a: 1 } })

  refuse.mockRestore()
  tab.change({ sent: { a: 1, b: 2 } })
  await tab.flush()
  expect((await openTab()).read()).toMatchObject({ askFirst: true, sent: { a: 1, b: 2 } })
})

it('writes no fields of an older release into those of a newer one, but over them', async () => {
  const old = await openTab()
  const updated = await openTab(1)
  updated.change({ askFirst: false })
  await updated.flush()
  old.change({ sent: { a: 1 } })
  await old.flush()
  expect((await openTab(1)).read()).toMatchObject({ askFirst: false, sent: {} })
})

it('leaves nothing of a user who signs out, not even what a tab has stored that sleeps', async () => {
  const sleeping = await openTab()
  const last = await openTab()
  sleeping.change({ drafts: { BTC: 'of the user' } })
  await sleeping.flush()
  // The module of the tab that was opened last.
  const { changeSession } = await import('./session')
  changeSession()
  last.change({ drafts: {} })
  await last.flush()
  expect((await openTab()).read().drafts).toEqual({})
})

it('stores no empty record when a session begins before its first one, as that would be migrated', async () => {
  await openTab()
  const { changeSession } = await import('./session')
  changeSession()
  await new Promise(resolve => setTimeout(resolve))
  expect(localStorage.getItem('veltra/async/persist:ticket')).not.toBe('{}')
})
