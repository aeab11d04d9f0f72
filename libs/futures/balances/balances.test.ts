/*
 * Feeds wallets through a plain subject into the balances service and checks what listeners hear:
 * the replay on subscribing, the changes that count as news, and the silence after `clear`.
 */
import { Subject } from 'rxjs'
import { expect, it } from 'vitest'
import type { FeedMessage } from '@veltra/web-socket/openConnection'
import { FuturesBalancesService, type FlexFutures } from './FuturesBalancesService'

const setUp = () => {
  const socket = new Subject<FeedMessage>()
  const service = new FuturesBalancesService({ socket })
  const say = (flex_futures: FlexFutures) => socket.next({ feed: 'balances', flex_futures })
  const heard: unknown[] = []
  const listener = (value: unknown) => void heard.push(value)
  // `take` empties what was heard, so each expectation covers only what came since the last one.
  return { service, say, listener, take: () => heard.splice(0) }
}

it('tells the value of the wallet now and when it changes by what anybody sees', () => {
  const { service, say, listener, take } = setUp()
  say({ balance_value: 10, total_unrealized: 1.0001 })
  const stop = service.subscribeOverviewBalance(listener)
  expect(take()).toEqual([{ value: 10, pnl: 1.0001 }])
  // Must be ignored: if it were stored, the value would go from 0 to 10 with the next message and
  // be told.
  say({})
  say({ balance_value: 10, total_unrealized: 1.0002 })
  expect(take()).toEqual([])
  say({ balance_value: 10, total_unrealized: 1.002 })
  expect(take()).toEqual([{ value: 10, pnl: 1.002 }])
  stop()
  say({ balance_value: 11 })
  expect(take()).toEqual([])
})

it('tells the balance of an asset once there is one', () => {
  const { service, say, listener, take } = setUp()
  say({ balance_value: 1 })
  service.subscribeAssetBalance('XBT', listener)
  expect(take()).toEqual([])
  say({ currencies: { XBT: { quantity: 2 } } })
  // Only `available` differs from the message before, so the listener hears of the first one
  // alone, with `available` filled in as 0.
  say({ currencies: { XBT: { quantity: 2, available: 1 } } })
  expect(take()).toEqual([{ quantity: 2, available: 0 }])
})

it('keeps nothing for the next user', () => {
  const { service, say, listener, take } = setUp()
  say({ available_margin: 5 })
  service.clear()
  service.subscribeAvailableMargin(listener)
  service.balancesSocket.subscribe(listener)
  expect(take()).toEqual([])
})
