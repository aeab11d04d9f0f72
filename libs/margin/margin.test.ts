import { firstValueFrom, Subject } from 'rxjs'
import { expect, it, vi } from 'vitest'
import { OpenPositionsActions } from '@veltra/api/apiSlice'
import type { PositionRecord, TradeRecord } from '@veltra/api/operations/tradingRecords'
import { VwebRequestError } from '@veltra/api/runtime/VwebRequestError'
import { SETTLED_AFTER_MS } from '@veltra/api/sentSettings'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { i18NextService } from '@veltra/app-shared/intl/i18NextService'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import type { Action } from '@veltra/framework/createAction'
import type { Effect } from '@veltra/framework/effects'
import { getLoading } from '@veltra/framework/loading'
import { changeSession } from '@veltra/framework/session'
import { setOrderFormState } from '@veltra/order-form/draft/actions'
import { createClock } from '@veltra/testing/runEffect'
import { startStore } from '@veltra/testing/startStore'
import { setMarginElibilityDeclarationSuccess } from '@veltra/user-account/marginEligibility/actions'
import { marginGetUserFlags, marginSetUserFlags, marginUpdateUserFlags } from './account/actions'
import { createMarginEffects } from './account/effects'
import * as account from './account/selectors'
import * as history from './history/actions'
import type { ClosedPosition } from './history/closedPosition'
import { createPositionsHistoryEffects } from './history/effects'
import { fetchedPositionsHistoryCount, hasMorePositionsHistorySelector } from './history/selectors'
import { closePositions, fetchBundledPositions } from './positions/actions'
import { createPositionsEffects } from './positions/effects'
import { calculatePnl } from './positions/openPosition'
import * as positions from './positions/selectors'

const signIn = (effects: readonly Effect[]) => {
  changeSession()
  const { store, dispatched } = startStore(effects)
  store.dispatch(setFeatureFlags({ isSMv2Enabled: true } as never))
  store.dispatch(setCsrfAuth('held'))
  store.dispatch(setAuthenticated(true))
  /** Waits for the answer, too. */
  const run = async (action: Action) => {
    store.dispatch(action)
    await vi.waitFor(() => expect(getLoading(store.getState(), action.type).running).toBe(0))
  }
  return { store, dispatched, run }
}

const POSITION: PositionRecord = {
  pair: 'BTC/USD',
  type: 'sell',
  volume: '0.5',
  volume_closed: '0.2',
  volume_open: '0.3',
  cost: '500',
  cost_open: '250',
  net: '-12.5',
  margin: '50',
  leverage: '5',
  positions: 2,
}

const load = async () => {
  const getPositions = vi.fn(async () => ({ data: { result: [POSITION] } }))
  const scene = signIn(createPositionsEffects(getPositions as never))
  await scene.run(fetchBundledPositions())
  return { ...scene, getPositions }
}

it('keeps the open positions of each market, and asks anew when an order has changed them', async () => {
  const { store, run, getPositions } = await load()
  expect(positions.openPositionByMarketSelector(store.getState(), { assetPairId: 'XBTUSD' })).toMatchObject({
    base: 'XBT',
    quote: 'USD',
    averagePrice: '833.33333333',
    profitAndLoss: '-5.00%',
  })
  store.dispatch(fetchBundledPositions())
  expect(getPositions).toHaveBeenCalledOnce()
  await run(OpenPositionsActions.fetchDirect())
  expect(getPositions).toHaveBeenCalledTimes(3)
})

it.each([
  [false, 'market', 'buy'],
  [true, 'settle-position', 'sell'],
])('only prepares the order that ends a position (settled: %s)', async (settle, orderType, tradeType) => {
  const { store, dispatched } = await load()
  store.dispatch(closePositions({ assetPairId: 'ETHUSD' }, settle))
  store.dispatch(closePositions({ assetPairId: 'XBTUSD' }, settle))
  const prepared = dispatched.filter(({ type }) => type === setOrderFormState.type)
  expect(prepared).toHaveLength(1)
  expect(prepared[0]?.payload).toMatchObject({
    pair: 'XBTUSD',
    // The market offers no margin any more, but the position has some.
    state: {
      orderType,
      tradeType,
      amount: { value: '0.3' },
      leverage: 5,
      reduceOnly: true,
      activeInput: 'amount',
    },
  })
})

it.each([
  ['1', '3', '+33.33%'],
  ['-0.00001', '3', '0.00%'],
  ['5', '0', '0.00%'],
  [undefined, '3', '0.00%'],
])('tells %s gained on %s as %s', (net, cost, text) => {
  expect(calculatePnl(net, cost)).toBe(text)
})

const closed = (id: number) =>
  ({ transaction_id: `T${id}`, time: id, pair: 'BTC/USD' }) as unknown as TradeRecord

const page = (newest: number, size: number) =>
  Array.from({ length: size }, (_, index) => closed(newest - index))

it('keeps a page of closed positions that came while a refresh without it was on its way', async () => {
  const slow = new Subject<unknown>()
  const getTrades = vi.fn().mockResolvedValue({ data: { result: { trades: page(71, 31) } } })
  getTrades.mockReturnValueOnce(firstValueFrom(slow))
  const { store, run } = signIn(createPositionsHistoryEffects(getTrades as never))
  store.dispatch(history.setPositionsHistory(page(100, 30) as ClosedPosition[]))
  store.dispatch(history.setTotalPositionsHistoryCount(61))
  const refresh = run(history.fetchPositionsHistory())
  await run(history.loadMorePositionsHistory())
  slow.next({ data: { result: { trades: page(100, 30), count: 61 } } })
  await refresh
  expect(fetchedPositionsHistoryCount(store.getState())).toBe(60)
})

it('pages through the closed positions without losing or repeating one', async () => {
  const getTrades = vi.fn<(args: { query: object }) => Promise<unknown>>()
  const answer = (trades: TradeRecord[]) =>
    getTrades.mockResolvedValueOnce({ data: { result: { trades, count: 61 } } })
  const { store, run } = signIn(createPositionsHistoryEffects(getTrades as never))

  answer(page(100, 30))
  await run(history.fetchPositionsHistory())
  // It begins with the last one held …
  answer(page(71, 31))
  await run(history.loadMorePositionsHistory())
  expect(getTrades.mock.lastCall?.[0].query).toMatchObject({ end: 'T71', limit: 31, type: 'closed_position' })
  expect(fetchedPositionsHistoryCount(store.getState())).toBe(60)
  // … or without it.
  answer(page(40, 1))
  await run(history.loadMorePositionsHistory())
  expect(fetchedPositionsHistoryCount(store.getState())).toBe(61)
  expect(hasMorePositionsHistorySelector(store.getState())).toBe(false)
})

it('changes one setting of the margin account with the others as they are, once the exchange accepts it', async () => {
  const update = vi.fn(async () => undefined)
  const flags = {
    ecp_status: 'eligible_certified',
    margin_enabled: true,
    margin_eligible: true,
    smv2_enabled: true,
  }
  const client = {
    getSpotMarginFlags: vi.fn(async () => ({ data: { result: flags } })),
    updateSpotMarginFlags: update,
  }
  const { store, run } = signIn(createMarginEffects(client as never))
  store.dispatch(marginSetUserFlags({ ...flags, ref_currency: 'USD' }))
  expect(account.marginIsSMv2MarginActiveSelector(store.getState())).toBe(true)

  await run(marginUpdateUserFlags({ refCurrency: 'EUR' }))
  expect(update).toHaveBeenLastCalledWith({ payload: { margin_enabled: true, ref_currency: 'EUR' } })
  // What is read right after it may be older.
  await run(marginGetUserFlags())
  expect(account.marginUserRefCurrencySelector(store.getState())).toBe('EUR')
  update.mockRejectedValueOnce(new Error('down'))
  await run(marginUpdateUserFlags({ marginEnabled: false }))
  expect(account.marginIsEnabledSelector(store.getState())).toBe(true)

  store.dispatch(marginUpdateUserFlags({ refCurrency: 'GBP' }))
  await run(marginUpdateUserFlags({ marginEnabled: false }))
  expect(update).toHaveBeenLastCalledWith({ payload: { margin_enabled: false, ref_currency: 'GBP' } })
})

it('asks again by which rules the user trades when the exchange hasn’t told', async () => {
  const clock = createClock()
  const getSpotMarginFlags = vi.fn().mockRejectedValueOnce(new Error('down'))
  getSpotMarginFlags.mockResolvedValue({ data: { result: { smv2_enabled: true } } })
  const { store } = signIn(createMarginEffects({ getSpotMarginFlags } as never, clock))
  await clock.pass(2000)
  expect(account.isSMv2EnabledSelector(store.getState())).toBe(true)
})

it('shows the settings of who has just declared to be eligible, also when the exchange tells of them late', async () => {
  const clock = createClock()
  const getSpotMarginFlags = vi.fn(async () => ({ data: { result: { ecp_status: 'not_certified' } } }))
  const { store } = signIn(createMarginEffects({ getSpotMarginFlags } as never, clock))
  await clock.pass(0)
  store.dispatch(setMarginElibilityDeclarationSuccess())
  await clock.pass(0)
  getSpotMarginFlags.mockResolvedValue({ data: { result: { ecp_status: 'eligible_certified' } } })
  await clock.pass(SETTLED_AFTER_MS)
  expect(account.marginIsUserMarginCertifiedSelector(store.getState())).toBe(true)
})

const refusal = new VwebRequestError('refused', {
  response: Response.json({}, { status: 400 }),
  vwebErrors: [{ errorClass: 'General', type: 'Permission denied' }],
})

it.each([
  ['was refused', refusal, /^Your account isn’t allowed to do this/],
  ['got no answer', new TypeError('Failed to fetch'), /^We couldn’t reach the exchange/],
])('says so when a change of the margin account %s, and shows what holds', async (_what, error, text) => {
  await i18NextService.initialize('en-US')
  const show = vi.spyOn(ToastService, 'show').mockClear()
  const client = {
    getSpotMarginFlags: async () => ({ data: { result: { margin_enabled: true } } }),
    updateSpotMarginFlags: () => Promise.reject(error),
  }
  const { store, run } = signIn(createMarginEffects(client as never))
  store.dispatch(marginSetUserFlags({ margin_enabled: false }))
  await run(marginUpdateUserFlags({ marginEnabled: true }))
  expect(show).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ text: expect.stringMatching(text), tone: 'negative' }),
  )
  await vi.waitFor(() => expect(account.marginIsEnabledSelector(store.getState())).toBe(true))
})
