// @vitest-environment node
import { NumberValue } from '@veltra/framework/NumberValue'
import { afterEach, beforeEach, describe, expect, it } from 'vitest'
import { createUser } from '../testing/createUser'
import { startTrading } from '../testing/startTrading'

type Scene = Awaited<ReturnType<typeof startTrading>>

let scene: Scene
let { sandbox, maya, place, moveTo, held, openOrders, lastClosed, positions }: Scene = {} as Scene

beforeEach(async () => {
  scene = await startTrading()
  ;({ sandbox, maya, place, moveTo, held, openOrders, lastClosed, positions } = scene)
})
afterEach(() => sandbox.close())

const limitBuy = { pair: 'XBTUSD', direction: 'buy', order_type: 'limit', price: '40000', volume: '0.01' }

describe('an order', () => {
  it('trades at once at the market’s price, and balances, ledger and trades follow exactly', async () => {
    const [dollars, coins] = [await held('USD'), await held('XBT')]
    const { result } = await place({ ...limitBuy, order_type: 'market', price: undefined })
    expect(result.order_description).toBe('buy 0.01 XBTUSD @ market')
    const [trade] = (await maya.get('/trades/history?preferred_asset_name=new')).result.trades
    expect(trade).toMatchObject({
      order_transaction_id: result.transaction_id,
      pair: 'BTC/USD',
      volume: '0.01',
    })
    expect(Number(trade.price)).toBeCloseTo(50_000, -2)
    expect(new NumberValue(trade.fee).eq(new NumberValue(trade.cost).multiply('0.004'))).toBe(true)
    expect((await held('XBT')).subtract(coins).toString()).toBe('0.01')
    const spent = new NumberValue(trade.cost).add(trade.fee)
    expect(dollars.subtract(await held('USD')).eq(spent)).toBe(true)
    const entries = (await maya.get('/ledgers?limit=2')).result
    expect(entries.map((entry: { ref_id: string }) => entry.ref_id)).toEqual(
      Array(2).fill(trade.transaction_id),
    )
  })

  it('spends a sum of money and no more, however the price moves on the way', async () => {
    const sum = { order_type: 'market', price: undefined, volume: '900', volume_in_quote: true }
    const { result } = await place({ ...limitBuy, ...sum })
    expect(result.order_description).toBe('buy 900 USD of XBT @ market')
    const { status, cost, order_flags } = await lastClosed()
    expect([status, order_flags]).toEqual(['closed', ['viqc', 'fciq']])
    expect(new NumberValue(cost).lte(900)).toBe(true)
    expect(Number(cost)).toBeCloseTo(900, 2)
  })

  it('waits until its price is reached, also while nobody looks, and trades no worse', async () => {
    await place(limitBuy)
    expect(await openOrders()).toMatchObject([{ volume_executed: '0', details: { pair: 'BTC/USD' } }])
    moveTo(39_000, 120)
    moveTo(60_000)
    expect(await openOrders()).toEqual([])
    expect(await lastClosed()).toMatchObject({ status: 'closed', volume_executed: '0.01', price: '40000.0' })
  })

  it('tells the price at which it has traded, however small its cost is', async () => {
    sandbox.setFaults({ prices: { 'ETH/BTC': 0.0335 } })
    const price = '0.0335926'
    await place({ ...limitBuy, pair: 'ETHXBT', direction: 'sell', price, volume: '0.0077' })
    moveTo(45_000)
    expect(await lastClosed()).toMatchObject({ price, volume_executed: '0.0077' })
  })

  it('waits for another one at a better price, however far the market has moved', async () => {
    for (const price of ['39000', '40000']) await place({ ...limitBuy, price })
    moveTo(38_000, 1)
    const byPrice = Object.fromEntries((await openOrders()).map(it => [it.details.price, it.volume_executed]))
    expect(byPrice).toEqual({ 39000: '0', 40000: expect.stringMatching(/[1-9]/) })
  })

  it('holds back what it may cost, and gives it free when it is cancelled', async () => {
    const all = String((await held('USD')).divide(40_000, 8))
    const { result } = await place({ ...limitBuy, volume: all })
    expect((await place(limitBuy)).error).toBe('Order:Insufficient funds')
    expect((await maya.ask('DELETE', `/orders/${result.transaction_id}`, {})).status).toBe(200)
    expect(await lastClosed()).toMatchObject({ status: 'canceled', reason: 'User requested' })
    expect((await place(limitBuy)).status).toBe(200)
  })

  it('is replaced when it is edited, and stays as it was when the new one can’t be afforded', async () => {
    const { result } = await place(limitBuy)
    const edit = (change: object) =>
      maya.ask('PUT', '/orders', { ...limitBuy, txid: result.transaction_id, ...change }, 'trade')
    expect((await edit({ volume: '900' })).error).toBe('Order:Insufficient funds')
    expect((await edit({ volume: '0.0000001' })).error).toBe('General:Invalid arguments:volume')
    expect(await openOrders()).toHaveLength(1)
    const edited = (await edit({ price: '41000' })).result
    expect(edited.originaltxid).toBe(result.transaction_id)
    expect(await openOrders()).toMatchObject([{ transaction_id: edited.txid, details: { price: '41000' } }])
    expect((await edit({})).error).toBe('Order:Unknown order')
  })

  it.each([
    ['stop-loss', { price: '45000' }, 44_000],
    ['take-profit', { price: '55000' }, 56_000],
    ['trailing-stop', { price: '+5%' }, 47_000],
  ])(
    'sells with a %s as soon as the market triggers it, and not before',
    async (order_type, prices, price) => {
      await place({ ...limitBuy, direction: 'sell', order_type, ...prices })
      moveTo(50_100)
      expect(await openOrders()).toHaveLength(1)
      moveTo(price)
      expect(await openOrders()).toHaveLength(0)
      const closed = await lastClosed()
      expect(closed).toMatchObject({ status: 'closed', miscellaneous_flags: ['stopped'] })
      expect(Math.abs(Number(closed.price) / price - 1)).toBeLessThan(0.01)
    },
  )

  it('is found in the history by pages that don’t overlap', async () => {
    await place({ ...limitBuy, order_type: 'market', price: undefined })
    const pageOf = async (query: string) => (await maya.get(`/orders/history?${query}`)).result
    const { closed, close_count } = await pageOf('close_count=5')
    const next = await pageOf(`close_count=31&close_end=${closed.at(-1).transaction_id}`)
    expect(closed.length + next.closed.length).toBe(close_count)
    expect(new Set([...closed, ...next.closed].map(it => it.transaction_id)).size).toBe(close_count)
    const newest = await pageOf(`close_start=${Number(closed[0].close_time) - 1}`)
    expect(newest.closed).toEqual([closed[0]])
  })

  it('begins the order that is to follow it', async () => {
    await place({ ...limitBuy, close: { order_type: 'limit', price: '60000' } })
    moveTo(39_500)
    expect(await openOrders()).toMatchObject([
      { details: { type: 'sell', order_type: 'limit', price: '60000' }, volume: '0.01' },
    ])
  })

  it('begins the order that is to follow it also for the part that was traded before the rest was cancelled', async () => {
    const close = { order_type: 'stop-loss', price: '35000' }
    const { result } = await place({ ...limitBuy, close })
    moveTo(39_500, 1)
    const [order] = await openOrders()
    await maya.ask('DELETE', `/orders/${result.transaction_id}`, {})
    expect(await openOrders()).toMatchObject([
      { details: { order_type: 'stop-loss' }, volume: order!.volume_executed },
    ])
  })

  it('leaves none open once all are cancelled, also if one was to follow a part that was traded', async () => {
    await place({ ...limitBuy, close: { order_type: 'stop-loss', price: '35000' } })
    moveTo(39_500, 1)
    expect(await openOrders()).toMatchObject([{ volume_executed: expect.stringMatching(/[1-9]/) }])
    await maya.ask('DELETE', '/orders', {})
    expect(await openOrders()).toEqual([])
  })

  it.each([
    ['an unknown pair', { pair: 'XBTNOPE' }, 'General:Invalid arguments:pair'],
    ['no number', { volume: '1e3' }, 'General:Invalid arguments:volume'],
    ['a limit without a price', { price: undefined }, 'General:Invalid arguments:price'],
    ['too small an amount', { volume: '0.0000001' }, 'Quantity:Too small'],
    ['more than there is', { volume: '50' }, 'Order:Insufficient funds'],
    ['more margin than there is', { volume: '50', leverage: '5:1' }, 'Order:Insufficient margin'],
    [
      'a waiting order that would trade at once',
      { price: '51000', post_only: true },
      'Order:Post only order',
    ],
    [
      'a coin that the country forbids',
      { pair: 'XMRUSD' },
      'Account:Invalid permissions:XMR trading restricted for DE.',
    ],
  ])('is refused for %s', async (_, change, error) => {
    expect((await place({ ...limitBuy, ...change })).error).toBe(error)
  })
})

describe('a margin order', () => {
  const market = { ...limitBuy, order_type: 'market', price: undefined, leverage: '5:1' }

  const usedMargin = async () => Number((await maya.get('/trades/balance?pair=XBTUSD')).result.margin)

  it('opens a position, whose profit is booked when it is closed', async () => {
    const [coins, marginBefore] = [await held('XBT'), await usedMargin()]
    await place(market)
    const [opening] = (await maya.get('/trades/history')).result.trades
    expect((await held('XBT')).eq(coins)).toBe(true)
    moveTo(60_000)
    const [position] = await positions('consolidation=market')
    expect(position).toMatchObject({ pair: 'BTC/USD', type: 'buy', volume_open: '0.01', positions: 1 })
    expect(Number(position?.net)).toBeCloseTo(100, -1)
    expect((await usedMargin()) - marginBefore).toBeCloseTo(100, -1)

    const closedBefore = (await maya.get('/trades/history?type=closed_position')).result.count
    const dollars = await held('USD')
    await place({ ...market, direction: 'sell', reduce_only: true, volume: '5' })
    expect(await positions()).toEqual([])
    expect((await held('USD')).subtract(dollars).toNumber()).toBeCloseTo(97.6, -1)
    const { trades, count } = (await maya.get('/trades/history?type=closed_position')).result
    expect(count).toBe(closedBefore + 1)
    expect(Number(trades[0].close.net)).toBeCloseTo(100, -1)
    expect(trades[0].transaction_id).toBe(opening.transaction_id)
    expect(trades[0].time).toBeGreaterThan(opening.time)
  })

  it('is expected to lower the leverage of the account as far as it closes a position', async () => {
    await place(market)
    const leverageAfter = async (transaction_type: string, transaction_qty: string) => {
      const query = new URLSearchParams({ market: 'BTC/USD', transaction_type, transaction_qty })
      const { leverage, proj_leverage } = (await maya.get(`/margin/stats/trading?${query}`)).result
      return Math.sign(Number(proj_leverage) - Number(leverage))
    }
    expect([await leverageAfter('sell', '0.01'), await leverageAfter('buy', '5')]).toEqual([-1, 1])
    expect(await leverageAfter('sell', '5')).toBe(1)
  })

  it('is dropped when the position that it was to reduce is gone', async () => {
    await place(market)
    const closing = { ...market, direction: 'sell', reduce_only: true }
    await place({ ...closing, order_type: 'limit', price: '70000' })
    await place(closing)
    moveTo(50_000)
    expect(await openOrders()).toEqual([])
    const { closed } = (await maya.get('/orders/history')).result
    expect(closed).toContainEqual(expect.objectContaining({ status: 'canceled', reason: 'No open position' }))
  })

  it('can be settled: the user pays what was borrowed and keeps the coins', async () => {
    await place(market)
    const coins = await held('XBT')
    await place({ ...market, order_type: 'settle-position' })
    expect((await held('XBT')).subtract(coins).toString()).toBe('0.01')
    expect(await positions()).toEqual([])

    await place({ ...market, volume: '0.5' })
    const settled = await place({ ...market, order_type: 'settle-position', volume: '0.5' })
    expect(settled.error).toBe('Order:Insufficient funds')
  })

  it.each([
    ['XBTUSD', 'XBT', true],
    ['LTCUSD', 'USD', false],
  ])('in %s pays its fee in %s, as asked for if there is any', async (pair, asset, fcib) => {
    const before = await held(asset)
    const change = { pair, direction: 'sell', leverage: '2:1', volume: '0.5' }
    await place({ ...market, ...change, fee_in_quote: false, fee_in_base: true })
    const { fee, order_flags } = await lastClosed()
    expect(order_flags.includes('fcib')).toBe(fcib)
    expect(before.subtract(await held(asset)).eq(fee)).toBe(true)
  })
})

it.each([
  ['US', { leverage: '2:1' }, 'Order:Reduce only:Non-ECP'],
  ['CA', { leverage: '2:1' }, 'Order:Reduce only'],
  ['CA', { pair: 'SOLUSD', order_type: 'market', volume: '900' }, 'EBM:CAL limit exceeded'],
  ['CA', { pair: 'SOLEUR', price: '1', volume: '300' }, undefined],
])('obeys the law of %s', async (country, terms, error) => {
  const account = sandbox.accounts.find(({ username }) => username === 'lena')!
  Object.assign(account, { country, approves: undefined })
  const { ask } = await createUser(sandbox, 'lena')
  expect((await ask('POST', '/orders', { ...limitBuy, ...terms }, 'trade')).error).toBe(error)
})
