/*
 * Runs sequences of actions through the whole API reducer and compares the state that comes out,
 * then tests the storage that splits the persisted slice between a plain store and the keychain.
 * The helper that folds the actions starts from a fresh initial state each time, so no test
 * depends on another. The cases concentrate on what must survive an update, a removal or a
 * sign-out, and what must not.
 */
import { expect, it } from 'vitest'
import type { Action } from '@veltra/framework/createAction'
import { createOrderSuccess } from './actions/investments'
import { storeApiOverrideCfSecret, storeApiOverrideSiteUrl } from './actions/override'
import {
  ApiReducer,
  BalancesActions,
  ErrorActions,
  OpenOrdersActions,
  RecentTradesActions,
  RefreshActions,
  TradeVolumeActions,
} from './index'
import type { Order } from './order'
import { createOverrideStorage } from './overrideStorage'

/**
 * The undefined state makes the reducer begin with its initial one; the actions are then applied
 * from left to right.
 */
const after = (...actions: Action[]) => actions.reduce(ApiReducer, ApiReducer(undefined, { type: 'START' }))
/**
 * Ids count upwards from the given number, so trades(3, 0) has the ids 0, 1 and 2 and shows which
 * batch a trade came from.
 */
const trades = (count: number, from: number) =>
  Array.from({ length: count }, (_, index) => {
    return { buySell: 'buy', id: from + index, price: 1, volume: 1, time: '12:00:00' } as const
  })

it('keeps the 15 newest trades, of the pair that was updated last', () => {
  const older = RecentTradesActions.updateFromWebSockets(trades(15, 100), 'XBT', 'USD')
  const newer = RecentTradesActions.updateFromWebSockets(trades(3, 0), 'XBT', 'USD')
  // 3 new and 15 older trades make 18. The cut to 15 keeps 0 to 2 and 100 to 111, and drops 112 to
  // 114.
  const { recentTrades } = after(older, newer)
  expect(recentTrades['XBT/USD']?.map(({ id }) => id)).toEqual([
    0,
    1,
    2,
    ...trades(12, 100).map(({ id }) => id),
  ])

  // An update for another pair replaces the whole record, so XBT/USD is gone.
  const other = RecentTradesActions.updateFromWebSockets(trades(1, 0), 'ETH', 'USD')
  expect(Object.keys(after(older, other).recentTrades)).toEqual(['ETH/USD'])
})

it('sets the marks that are named, and forgets marks and errors at a sign-out', () => {
  const fail = ErrorActions.setApiError('order-form', { message: 'Order:Insufficient funds' })
  const mark = RefreshActions.markRequiringUpdate({ openOrders: true })
  const signedIn = after(fail, mark)
  expect(signedIn.dataRequiringUpdate).toMatchObject({ openOrders: true, balances: false })
  expect(signedIn.apiErrors).toEqual({ 'order-form': 'Order:Insufficient funds' })
  // The same context without an error removes its entry instead of storing an empty one.
  expect(after(fail, ErrorActions.setApiError('order-form')).apiErrors).toEqual({})

  // All marks are set first, so that the sign-out has something to clear.
  const signedOut = after(fail, RefreshActions.markAllRequiringUpdate(), { type: 'AUTH/SIGN_OUT' })
  expect(signedOut.apiErrors).toEqual({})
  expect(Object.values(signedOut.dataRequiringUpdate)).not.toContain(true)
})

/**
 * The size alone tells the orders apart here, so the cast spares the other fields.
 */
const order = (size: string) => ({ size: Number(size) }) as Order

it.each([
  ['merges into no orders', [OpenOrdersActions.merge(order('1'), 'A')], { A: order('1') }],
  [
    'lays changes of the feed over the orders that are there',
    [
      OpenOrdersActions.storeOpenOrders({ A: order('1'), B: order('2') }),
      OpenOrdersActions.setOpenOrdersWs({ B: order('3') }, { replace: false }),
    ],
    { A: order('1'), B: order('3') },
  ],
  [
    'takes a snapshot of the feed as it is',
    [
      OpenOrdersActions.storeOpenOrders({ A: order('1') }),
      OpenOrdersActions.setOpenOrdersWs({ B: order('2') }, { replace: true }),
    ],
    { B: order('2') },
  ],
  [
    'drops removed orders',
    [
      OpenOrdersActions.storeOpenOrders({ A: order('1'), B: order('2') }),
      OpenOrdersActions.removeOrders(['A']),
    ],
    { B: order('2') },
  ],
])('open orders: %s', (_name, actions, expected) => {
  expect(after(...actions).openOrders).toEqual(expected)
})

it('keeps the fees of pairs that were asked for earlier', () => {
  const volumeOf = (pair: string, volume: string, next = {}) =>
    TradeVolumeActions.storeTradeVolume({
      currency: 'ZUSD',
      volume,
      fees: { [pair]: { fee: '0.25', ...next } },
      fees_maker: { [pair]: { fee: '0.16' } },
    })
  // The third action names XBTUSD again, now without a next fee, as on the highest tier.
  const { tradeVolume } = after(
    volumeOf('XBTUSD', '1', { next_fee: '0.2', next_volume: '2' }),
    volumeOf('ETHUSD', '2'),
    volumeOf('XBTUSD', '2'),
  )
  // The next fee of the first action must not linger, since a pair's entry is replaced as a whole,
  // while ETHUSD stays although the last action doesn't name it.
  expect(tradeVolume?.fees).toEqual({ XBTUSD: { fee: '0.25' }, ETHUSD: { fee: '0.25' } })
  expect(tradeVolume?.volume).toBe('2')
})

it('forgets the user at a sign-out, but not how many orders succeeded', () => {
  const euro = { EUR: { asset: 'EUR', balance: '5', has_history: true } }
  const signedOut = after(
    BalancesActions.store(euro, {}),
    OpenOrdersActions.storeOpenOrders({ A: order('1') }),
    createOrderSuccess('limit', 'XBT/USD'),
    { type: 'AUTH/SIGN_OUT' },
  )
  // Balances and orders return to null, but the count of the one accepted order stays.
  expect(signedOut).toMatchObject({ fiatBalances: null, openOrders: null, successfulCreateOrders: 1 })
})

it('stores the access secret of the override in the keychain alone', async () => {
  // Keeps items in memory behind the asynchronous interface of a device store, and answers null
  // for an absent key.
  const createStore = () => {
    const items = new Map<string, string>()
    return {
      items,
      getItem: async (key: string) => items.get(key) ?? null,
      setItem: async (key: string, value: string) => void items.set(key, value),
      removeItem: async (key: string) => void items.delete(key),
    }
  }
  const [plain, keychain] = [createStore(), createStore()]
  const storage = createOverrideStorage(plain, keychain)
  const { override } = after(
    storeApiOverrideSiteUrl('https://test.example'),
    storeApiOverrideCfSecret('hush'),
  )
  // Each field is JSON text within the outer JSON, which is why the count appears as the string
  // "2".
  const record = JSON.stringify({ override: JSON.stringify(override), successfulCreateOrders: '2' })

  await storage.setItem('slice', record)
  // Joins the values of all keys, so the secret would be found under whichever key it was written.
  expect([...plain.items.values()].join()).not.toContain('hush')
  // Reading must put the secret back in its place, so that the text equals the original exactly.
  expect(await storage.getItem('slice')).toBe(record)

  // Without the keychain, the rest of the slice is still read and written.
  const fail = () => Promise.reject(new Error('The keychain is locked'))
  // Shares the plain store with the first storage, while every call to its keychain rejects.
  const withoutKeychain = createOverrideStorage(plain, { getItem: fail, setItem: fail, removeItem: fail })
  const changed = record.replace('"2"', '"3"')
  await withoutKeychain.setItem('slice', changed)
  // The read must resolve with the new count and simply lack the secret.
  const read = await withoutKeychain.getItem('slice')
  expect(read).toContain('"successfulCreateOrders":"3"')
  expect(read).not.toContain('hush')
})
