import { expect, it } from 'vitest'
import type { Action } from '@veltra/framework/createAction'
import { ApiReducer, ErrorActions, RecentTradesActions, RefreshActions } from './index'

const after = (...actions: Action[]) => actions.reduce(ApiReducer, ApiReducer(undefined, { type: 'START' }))
const trades = (count: number, from: number) =>
  Array.from({ length: count }, (_, index) => {
    return { buySell: 'buy', id: from + index, price: 1, volume: 1, time: '12:00:00' } as const
  })

it('keeps the 15 newest trades, of the pair that was updated last', () => {
  const older = RecentTradesActions.updateFromWebSockets(trades(15, 100), 'XBT', 'USD')
  const newer = RecentTradesActions.updateFromWebSockets(trades(3, 0), 'XBT', 'USD')
  const { recentTrades } = after(older, newer)
  expect(recentTrades['XBT/USD']?.map(({ id }) => id)).toEqual([
    0,
    1,
    2,
    ...trades(12, 100).map(({ id }) => id),
  ])

  const other = RecentTradesActions.updateFromWebSockets(trades(1, 0), 'ETH', 'USD')
  expect(Object.keys(after(older, other).recentTrades)).toEqual(['ETH/USD'])
})

it('sets the marks that are named, and forgets marks and errors at a sign-out', () => {
  const fail = ErrorActions.setApiError('order-form', { message: 'Order:Insufficient funds' })
  const mark = RefreshActions.markRequiringUpdate({ openOrders: true })
  const signedIn = after(fail, mark)
  expect(signedIn.dataRequiringUpdate).toMatchObject({ openOrders: true, balances: false })
  expect(signedIn.apiErrors).toEqual({ 'order-form': 'Order:Insufficient funds' })
  expect(after(fail, ErrorActions.setApiError('order-form')).apiErrors).toEqual({})

  const signedOut = after(fail, RefreshActions.markAllRequiringUpdate(), { type: 'AUTH/SIGN_OUT' })
  expect(signedOut.apiErrors).toEqual({})
  expect(Object.values(signedOut.dataRequiringUpdate)).not.toContain(true)
})
