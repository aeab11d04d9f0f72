// @vitest-environment node
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { WebSocket } from 'ws'
import { createExchange } from '../createExchange'
import { createSandbox, type Sandbox } from '../createSandbox'
import { createUser } from '../testing/createUser'
import type { Push } from './createPushes'

let sandbox: Sandbox

beforeEach(async () => {
  sandbox = await createSandbox()
})
afterEach(() => sandbox.close())

/** What reaches the device with this token from now on. */
async function listen(token: string) {
  const socket = new WebSocket(`${sandbox.url.replace('http', 'ws')}/sandbox/pushes`)
  const pushes: Push[] = []
  socket.on('message', data => pushes.push(JSON.parse(String(data))))
  await new Promise(resolve => socket.once('open', resolve))
  socket.send(JSON.stringify({ token }))
  // The same prices fill and end what waits there.
  const alerts = () => pushes.map(({ title }) => title).filter(title => title.endsWith('alert'))
  return { alerts, close: () => socket.close() }
}

const soon = { interval: 20 }

async function signIn() {
  const maya = await createUser(sandbox, 'maya')
  await maya.ask('POST', '/token/register', { platform: 'ios', token: 'phone', product: 'zim' })
  const hasGoneOff = async (count: number) => {
    const { result } = await maya.get('/markets/triggers/alerts/logs')
    expect(result.items).toHaveLength(count)
  }
  return {
    ...maya,
    /** Lets one of the account's alerts go off. */
    async reach(pair: string, price: number, count: number) {
      sandbox.setFaults({ prices: { [pair]: price } })
      await vi.waitFor(() => hasGoneOff(count), soon)
    },
  }
}

it('tells a device once what has happened, also while it was off', async () => {
  const maya = await signIn()
  await maya.reach('BTC/USD', 50_000, 1)
  const phone = await listen('phone')
  await vi.waitFor(() => expect(phone.alerts()).toEqual(['BTC/USD price alert']), soon)
  phone.close()
  const later = await listen('phone')
  await maya.reach('ETH/USD', 9000, 2)
  await vi.waitFor(() => expect(later.alerts()).toEqual(['ETH/USD price alert']), soon)
})

it('is silent about what the user has switched off', async () => {
  const maya = await signIn()
  const phone = await listen('phone')
  const turn = (enabled: boolean) =>
    maya.ask('PATCH', '/notifications/preferences', {
      scope: 'price-alerts',
      enabled,
      channel: 'mobile',
      product: 'zim',
    })
  await turn(false)
  await maya.reach('BTC/USD', 50_000, 1)
  await turn(true)
  await maya.reach('ETH/USD', 9000, 2)
  await vi.waitFor(() => expect(phone.alerts()).toEqual(['ETH/USD price alert']), soon)
})

it('tells of each order that is triggered or filled, of futures too', () => {
  let now = Date.UTC(2026, 4, 20, 9, 30)
  const exchange = createExchange({ now: () => now })
  const { market, accounts, pushes } = exchange
  const [maya, pair] = [accounts[0]!, market.findPair('BTC/USD')!]
  const moveTo = (price: number) => {
    market.prices.set(pair, price, exchange.seconds())
    now += 5000
    exchange.advance()
  }
  pushes.register(maya, 'phone')
  const takeNext = pushes.follow('phone')
  moveTo(50_000)
  const stop = { side: 'buy', size: 0.01, symbol: 'PF_XBTUSD', orderType: 'stop', stopPrice: 52_000 } as const
  exchange.futuresOf(maya).place(stop, exchange.seconds())
  const flags = { isInQuote: false, isReduceOnly: false, isPostOnly: false, isImmediate: false }
  exchange.tradingOf(maya).place(
    {
      ...flags,
      pair,
      side: 'sell',
      type: 'take-profit-limit',
      volume: '0.01',
      price: '52000',
      price2: '54000',
      feeIn: 'quote',
      signal: 'last',
    },
    exchange.seconds(),
  )
  moveTo(51_000)
  expect(takeNext()).toEqual([])
  const read = () => takeNext().map(({ title, body }) => `${title}: ${body.replace(/ at .*/, '')}`)
  moveTo(53_000)
  expect(read()).toEqual([
    'Order triggered: BTC/USD has reached the trigger price of your order to sell.',
    'Order triggered: BTC Perp has reached the trigger price of your order to buy.',
    'Order filled: Bought BTC Perp',
  ])
  moveTo(55_000)
  expect(read()).toEqual(['Order filled: Sold BTC/USD'])
})

it('tells of a withdrawal once its user has confirmed it', () => {
  let now = Date.UTC(2026, 4, 20, 9, 30)
  const exchange = createExchange({ now: () => now })
  const { accounts, methods, pushes, mails } = exchange
  const maya = accounts[0]!
  const funding = exchange.fundingOf(maya)
  pushes.register(maya, 'phone')
  const takeNext = pushes.follow('phone')
  const readLater = () => {
    now += 1000
    exchange.advance()
    return takeNext().map(({ title, body }) => `${title}: ${body}`)
  }
  readLater()
  const bitcoin = methods.find(({ asset, withdrawals }) => asset.code === 'XBT' && withdrawals)!
  const split = { net: '0.002', fee: '0.0001', total: '0.0021' }
  funding.withdraw(bitcoin, split, undefined, exchange.seconds())
  expect(readLater()).toEqual([])
  mails.agree(mails.mails.at(-1)!.code)
  expect(readLater()).toEqual(['Withdrawal sent: 0.002 BTC'])
})
