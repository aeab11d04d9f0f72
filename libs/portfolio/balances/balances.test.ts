import createSagaMiddleware from 'redux-saga'
import { firstValueFrom, Observable, Subject } from 'rxjs'
import { beforeEach, expect, it, vi } from 'vitest'
import { BalancesActions, ErrorActions, OpenOrdersActions } from '@veltra/api/apiSlice'
import type { Asset } from '@veltra/api/operations/marketRecords'
import type { WalletTransferStatus } from '@veltra/api/operations/wallets'
import { SETTLED_AFTER_MS } from '@veltra/api/sentSettings'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/authActions'
import { earnListAllocations } from '@veltra/earn/actions'
import { changeSession } from '@veltra/framework/session'
import { setAssets } from '@veltra/market-data/assets/actions'
import { createClock } from '@veltra/testing/runEffect'
import { startStore } from '@veltra/testing/startStore'
import type { FeedMessage } from '@veltra/web-socket/openConnection'
import { setAuthToken } from '@veltra/web-socket/state/actions'
import { sentTransfersSelector } from '../ledger/lastActivities'
import { isUnderWay } from '../ledger/transfersUnderWay'
import { fetchTransferStatuses, setTransferStatuses } from './actions'
import { createBalancesEffects } from './effects'
import { toLedgerRecord } from './sentTransfers'
import { createFetchBalances } from './fetchBalances'
import * as reader from './readBalances'
import {
  allBalancesWithHistorySelector,
  AvailableSpotBalanceSelector,
  BalanceSelector,
  isBalancesLoadedSelector,
} from './selectors'

const ASSETS = [
  { asset: 'XBT', virtual: true },
  { asset: 'DOT.S', virtual: false },
  { asset: 'FEE', virtual: true },
  { asset: 'EUR', virtual: false },
  { asset: 'CAD', virtual: false },
] as Asset[]

const setUp = () => {
  const socket = new Subject<FeedMessage>()
  const log: string[] = []
  const balances = (token: string) =>
    new Observable(() => {
      log.push(`subscribe ${token}`)
      return () => log.push(`unsubscribe ${token}`)
    })
  const clock = createClock()
  const futuresWallet$ = new Subject<Record<string, number>>()
  const getTransferStatuses = vi.fn(async (): Promise<WalletTransferStatus[]> => [])
  const getTransfers = async () => [toLedgerRecord({ asset: 'XBT', amount: 0.4, id: 'ELSEWHERE' })]
  const { store, dispatched } = startStore(
    createBalancesEffects(
      { feed: { socket, balances }, futuresWallet$, getTransferStatuses, getTransfers },
      clock,
    ),
  )
  const say = (type: string, ...data: object[]) => socket.next({ channel: 'balances', type, data })
  const wallets = (spot: number, liquid = 0) => [
    { type: 'spot', id: 'main', balance: spot },
    { type: 'earn', id: 'liquid', balance: liquid },
    { type: 'earn', id: 'bonded', balance: 99 },
  ]
  const balanceOf = (assetName: string) => BalanceSelector(store.getState(), { assetName })
  return { store, dispatched, clock, futuresWallet$, getTransferStatuses, log, say, wallets, balanceOf }
}

it.each([
  [
    'when something staked has moved',
    'update',
    { asset: 'XBT', balance: 1, type: 'earn', subtype: 'stakingtospot' },
    1,
  ],
  [
    'when it was told of as a transfer',
    'update',
    { asset: 'XBT', balance: 1, type: 'transfer', subtype: 'spottostaking' },
    1,
  ],
  ['after a feed was away', 'snapshot', { asset: 'XBT', balance: 1 }, 1],
  ['but not for a trade', 'update', { asset: 'XBT', type: 'trade', balance: 1 }, 0],
])(
  'loads what is staked anew %s, and again when the list must show it',
  async (_when, type, record, loads) => {
    const app = setUp()
    signIn(app)
    app.store.dispatch(setFeatureFlags({ ENABLE_STAKING: true }))
    app.store.dispatch(setCsrfAuth('held'))
    app.store.dispatch(setAuthenticated(true))
    app.say('snapshot')
    expect(app.dispatched).not.toContainEqual(earnListAllocations())
    app.say(type, record)
    const countLoads = () => app.dispatched.filter(action => action.type === earnListAllocations.type).length
    expect(countLoads()).toBe(loads)
    await app.clock.pass(SETTLED_AFTER_MS)
    expect(countLoads()).toBe(2 * loads)
  },
)

const signIn = ({ store }: ReturnType<typeof setUp>) => {
  store.dispatch(setAuthToken('A'))
  store.dispatch(setAssets(ASSETS, 'currency'))
}

it('follows the channel with the token that holds', () => {
  const { store, log } = setUp()
  store.dispatch(setAuthToken('A'))
  store.dispatch(setAssets(ASSETS, 'currency'))
  store.dispatch(setAuthToken('B'))
  store.dispatch(setAuthToken(null))
  expect(log).toEqual(['subscribe A', 'unsubscribe A', 'subscribe B', 'unsubscribe B'])
})

it('reads the other balances when one record is odd', () => {
  const app = setUp()
  signIn(app)
  const odd = [{ balance: 5 }, { asset: 'EUR', balance: 3 }]
  app.say('snapshot', ...odd, { asset: 'BTC', balance: 2, wallets: [{ type: 'spot' }] })
  expect([app.balanceOf('EUR'), app.balanceOf('XBT')]).toEqual([3, 2])
  app.say('update', { asset: 'EUR' }, { asset: 'BTC', balance: 4 })
  expect([app.balanceOf('EUR'), app.balanceOf('XBT')]).toEqual([3, 4])
})

it('has a balance for every asset after a snapshot', () => {
  const app = setUp()
  signIn(app)
  app.say(
    'snapshot',
    { asset: 'BTC', balance: 0.3, wallets: app.wallets(0.1, 0.2) },
    { asset: 'DOT.S', balance: 5 },
    { asset: 'VFEE', balance: 7, wallets: app.wallets(0) },
    { asset: 'EUR', balance: -2, wallets: app.wallets(-2) },
    { asset: 'CAD', balance: 0, ral: 250 },
    { asset: 'GONE', balance: 1 },
  )
  const { fiatBalances, cryptoBalances, canadaRemainingAcquisitionLimit } = app.store.getState().api
  expect(cryptoBalances).toMatchObject({
    XBT: { balance: '0.3', has_history: true, spotBalance: 0.1, liquidBalance: 0.2 },
    'DOT.S': { balance: '5', has_history: true },
    FEE: { balance: '7', has_history: true },
  })
  expect(fiatBalances).toEqual({
    EUR: { asset: 'EUR', balance: '-2', has_history: true, spotBalance: -2, liquidBalance: 0 },
    CAD: { asset: 'CAD', balance: '0', has_history: false, spotBalance: 0, liquidBalance: 0 },
  })
  expect(canadaRemainingAcquisitionLimit).toBe(250)
})

it('changes the wallets of which it hears, and leaves the others', () => {
  const app = setUp()
  signIn(app)
  app.say('snapshot', { asset: 'BTC', balance: 3, wallets: app.wallets(1, 2) })
  app.say('update', { asset: 'BTC', balance: 0.7, wallet_type: 'spot' })
  expect(app.balanceOf('XBT')).toBe(2.7)
  app.say(
    'update',
    { asset: 'BTC', balance: 0.1 },
    { asset: 'BTC', balance: 0.2, wallet_type: 'earn', wallet_id: 'liquid' },
    { asset: 'BTC', balance: 50, wallet_type: 'earn', wallet_id: 'bonded' },
    { asset: 'EUR', balance: 12, wallet_type: 'spot' },
  )
  expect(app.balanceOf('XBT')).toBe(0.3)
  expect(app.balanceOf('EUR')).toBe(12)
})

it('knows what is on its way to futures, wherever it was sent, until that wallet holds it', async () => {
  const app = setUp()
  signIn(app)
  app.say('snapshot', { asset: 'BTC', balance: 3 })
  const bookedAt = new Date(Date.now() - 8000)
  const send = (ref_id: string, amount: number, balance: number) => {
    const transfer = { type: 'transfer', subtype: 'spottofutures', timestamp: bookedAt.toISOString() }
    const entry = { asset: 'BTC', ref_id, amount, balance, ...transfer }
    // Each wallet has a record.
    app.say('update', entry, { ...entry, balance: 0, wallet_type: 'earn', wallet_id: 'liquid' })
  }
  const listUnderWay = () =>
    sentTransfersSelector(app.store.getState())
      .filter(isUnderWay)
      .map(({ refId, assetId, amount }) => `${refId} ${assetId} ${amount}`)
  app.futuresWallet$.next({ BTC: 0.1 })
  send('A', -0.2, 2.8)
  send('B', -0.5, 2.3)
  expect(listUnderWay()).toEqual(['A XBT -0.2', 'B XBT -0.5'])
  expect(sentTransfersSelector(app.store.getState())[0]?.time).toEqual(bookedAt)

  app.futuresWallet$.next({ BTC: 0.15 })
  expect(listUnderWay()).toHaveLength(2)
  app.futuresWallet$.next({ BTC: 0.35 })
  expect(listUnderWay()).toEqual(['B XBT -0.5'])
  // The list is late.
  app.store.dispatch(setTransferStatuses('futures', [{ reference_id: 'A', status: 'Pending' }]))
  expect(listUnderWay()).toEqual(['B XBT -0.5'])
  app.futuresWallet$.next({ BTC: 0.85 })
  expect(listUnderWay()).toEqual([])

  // Or the wallet is late.
  app.store.dispatch(setCsrfAuth('held'))
  app.store.dispatch(setAuthenticated(true))
  send('C', -0.3, 2)
  const list = async (status: string) => {
    app.getTransferStatuses.mockResolvedValue([{ reference_id: 'C', status }])
    app.store.dispatch(fetchTransferStatuses('futures'))
    await app.clock.pass()
  }
  await list('Pending')
  await list('Success')
  expect(listUnderWay()).toEqual(['C XBT -0.3'])
  await app.clock.pass(SETTLED_AFTER_MS)
  await list('Success')
  expect(listUnderWay()).toEqual([])

  // Or another device has sent it while nobody listened here.
  app.getTransferStatuses.mockResolvedValue([
    { reference_id: 'ELSEWHERE', status: 'Pending' },
    { reference_id: 'C', status: 'Success' },
  ])
  app.say('snapshot', { asset: 'BTC', balance: 1.6 })
  await app.clock.pass()
  expect(listUnderWay()).toEqual(['ELSEWHERE XBT -0.4'])
})

it('waits for the assets instead of showing an empty account', () => {
  const { store, say, wallets, balanceOf } = setUp()
  store.dispatch(setAuthToken('A'))
  say('snapshot', { asset: 'EUR', balance: 10, wallets: wallets(10) })
  say('update', { asset: 'EUR', balance: 8 })
  expect(isBalancesLoadedSelector(store.getState())).toBe(false)
  store.dispatch(setAssets(ASSETS, 'currency'))
  expect(balanceOf('EUR')).toBe(8)
})

it('takes nothing of a user who has left', () => {
  const app = setUp()
  signIn(app)
  app.store.dispatch(setAuthToken(null))
  app.say('snapshot', { asset: 'EUR', balance: 10, wallets: app.wallets(10) })
  expect(allBalancesWithHistorySelector(app.store.getState())).toEqual({})
})

// The fetch after a withdrawal

const getBalanceFromApi = vi.fn<typeof reader.getBalanceFromApi>()
beforeEach(() => void getBalanceFromApi.mockReset())

const createFetch = (store: ReturnType<typeof setUp>['store']) => {
  const saga = createSagaMiddleware()
  saga({ dispatch: store.dispatch as never, getState: store.getState })
  const task = createFetchBalances(() => Promise.resolve({ ...reader, getBalanceFromApi }))
  return () => saga.run(task).toPromise()
}
const fetchBalances = (store: ReturnType<typeof setUp>['store']) => createFetch(store)()

it('keeps apart what lies in which wallet when the balances are fetched', async () => {
  const app = setUp()
  signIn(app)
  app.say('snapshot', { asset: 'BTC', balance: 3, wallets: app.wallets(1, 2) })
  getBalanceFromApi.mockResolvedValue([
    { asset: 'XBT', balance: '2.5' },
    { asset: 'EUR', balance: '-1' },
  ])
  await fetchBalances(app.store)
  expect([app.balanceOf('XBT'), app.balanceOf('EUR')]).toEqual([2.5, -1])
  app.say('update', { asset: 'BTC', balance: 0.5 })
  expect(app.balanceOf('XBT')).toBe(2.5)
})

it('says that a fetch has failed, and keeps the balances', async () => {
  const app = setUp()
  signIn(app)
  app.say('snapshot', { asset: 'EUR', balance: 3, wallets: app.wallets(3) })
  getBalanceFromApi.mockRejectedValue(new Error('Bad gateway'))
  await fetchBalances(app.store)
  expect(app.store.getState().api.balancesError).toBe('Bad gateway')
  expect(app.balanceOf('EUR')).toBe(3)
})

const LATE = [
  ['an answer', () => [{ asset: 'EUR', balance: '9' }]],
  ['a failure', () => Promise.reject(new Error('Bad gateway'))],
] as const

it.each(LATE)('keeps the balances that came while %s was on its way', async (_name, answer) => {
  const app = setUp()
  signIn(app)
  const fetch = createFetch(app.store)
  const slow = new Subject<void>()
  const begin = () => {
    getBalanceFromApi.mockImplementationOnce(() => firstValueFrom(slow).then(answer))
    return fetch()
  }
  const expectBalance = (balance: number) => {
    expect(app.balanceOf('EUR')).toBe(balance)
    expect(app.store.getState().api.balancesError).toBeNull()
  }
  const first = begin()
  getBalanceFromApi.mockResolvedValueOnce([{ asset: 'EUR', balance: '2' }])
  await fetch()
  slow.next()
  await first
  expectBalance(2)

  const second = begin()
  await vi.waitFor(() => expect(slow.observed).toBe(true))
  app.say('update', { asset: 'EUR', balance: 1 })
  slow.next()
  await second
  expectBalance(1)
})

it('drops a fetch with the session, and takes it for no failure', async () => {
  const app = setUp()
  signIn(app)
  app.store.dispatch(BalancesActions.fetchDirect())
  getBalanceFromApi.mockResolvedValue([{ asset: 'EUR', balance: '9' }])
  const done = fetchBalances(app.store)
  changeSession()
  app.store.dispatch(setAuthenticated(false))
  await done
  expect(app.store.getState().api.balancesError).toBeNull()
  expect(app.balanceOf('EUR')).toBeNull()
})

it('knows what is free of a balance once the feed has told of no open orders, although a load of them failed', () => {
  const { store } = setUp()
  const readFree = () => AvailableSpotBalanceSelector(store.getState(), { assetName: 'EUR' })
  store.dispatch(BalancesActions.store({ EUR: { asset: 'EUR', balance: '5', has_history: true } }, {}))
  const fail = ErrorActions.setApiError(OpenOrdersActions.FETCH_OPEN_ORDERS, new Error('offline'), {
    isSilent: true,
  })
  store.dispatch(fail)
  expect(readFree()).toBeNull()
  store.dispatch(OpenOrdersActions.setOpenOrdersWs({}, { replace: true }))
  store.dispatch(fail)
  expect(readFree()).toBe(5)
})
