// @vitest-environment node
import { afterEach, beforeEach, expect, it } from 'vitest'
import { startTrading } from '../testing/startTrading'

let scene: Awaited<ReturnType<typeof startTrading>>
beforeEach(async () => {
  scene = await startTrading()
})
afterEach(() => scene.sandbox.close())

const buy = { pair: 'XBTUSD', direction: 'buy', volume: '0.012' }
const sell = { ...buy, direction: 'sell' }

/** The price moves there step by step; the order trades at the last one. */
it.each([
  ['limit', { ...buy, price: '49000' }, [49_500, 48_000], 49_000],
  ['limit', { ...sell, price: '51000' }, [50_500, 52_000], 51_000],
  ['iceberg', { ...buy, price: '49000', display_volume: '0.005' }, [49_500, 48_000], 49_000],
  ['stop-loss', { ...buy, price: '51000' }, [50_500, 52_000], 52_000],
  ['take-profit', { ...buy, price: '49000', trigger: 'index' }, [49_500, 48_000], 48_000],
  ['stop-loss-limit', { ...sell, price: '49000', price2: '48500' }, [49_500, 48_800], 48_800],
  ['stop-loss-limit', { ...sell, price: '49000', price2: '48500' }, [49_500, 48_000, 48_600], 48_500],
  ['take-profit-limit', { ...sell, price: '51000', price2: '50800' }, [50_900, 51_200], 51_200],
  ['trailing-stop', { ...sell, price: '+2%' }, [60_000, 59_000, 58_700], 58_700],
  ['trailing-stop', { ...buy, price: '+500' }, [40_000, 40_400, 40_600], 40_600],
])('trades a %s order when its price is reached: %j', async (order_type, order, path, price) => {
  const { place, moveTo, openOrders, lastClosed } = scene
  const { result } = await place({ ...order, order_type })
  for (const step of path) {
    expect(await openOrders()).toHaveLength(1)
    moveTo(step)
  }
  expect(await openOrders()).toEqual([])
  const closed = await lastClosed()
  expect(closed).toMatchObject({ transaction_id: result.transaction_id, volume_executed: '0.012' })
  expect(Number(closed.price) / price).toBeCloseTo(1, 2)
})

it.each([
  ['limit', {}, ['0', '0.004', '0.008', undefined]],
  ['iceberg', { display_volume: '0.007' }, ['0', '0.007', undefined]],
])('fills a waiting %s order in parts', async (order_type, terms, executed) => {
  const { place, moveTo, wait, openOrders } = scene
  await place({ ...buy, ...terms, order_type, price: '49000' })
  const seen = [(await openOrders())[0]?.volume_executed]
  moveTo(48_000, 0)
  while (seen.at(-1) !== undefined) {
    seen.push((await openOrders())[0]?.volume_executed)
    wait(1)
  }
  expect(seen).toEqual(executed)
})

it('fills an order that has begun, and a later one for all that is left, exactly and without a debt', async () => {
  const { place, maya, moveTo, openOrders, held } = scene
  await place({ ...buy, order_type: 'limit', price: '49000' })
  moveTo(48_000, 0)
  expect(await openOrders()).toMatchObject([{ volume_executed: '0.004' }])
  moveTo(50_000)
  const free = (await held('USD')).subtract(0.008 * 49_000)
  const volume = String(free.divide(45_000, 8))
  await place({ ...buy, order_type: 'limit', price: '45000', volume })
  moveTo(44_000)
  const { closed } = (await maya.get('/orders/history')).result
  expect(closed.slice(0, 2)).toMatchObject([{ volume_executed: volume }, { volume_executed: '0.012' }])
  expect((await held('USD')).toNumber()).toBeCloseTo(0, 2)
})

it.each([
  ['is dropped when it can’t trade at once', { time_in_force: 'IOC' }, 'canceled'],
  ['ends at its time', { expire_time: String(Date.UTC(2026, 4, 20, 9, 30, 3) / 1000) }, 'expired'],
])('%s', async (_, terms, status) => {
  const { place, wait, lastClosed, openOrders } = scene
  await place({ ...buy, order_type: 'limit', price: '40000', ...terms })
  wait(5)
  expect(await openOrders()).toEqual([])
  expect(await lastClosed()).toMatchObject({ status, volume_executed: '0' })
})

it.each([
  ['iceberg', { price: '49000', display_volume: '0.0008' }, 'display_volume'],
  ['iceberg', { price: '49000', display_volume: '0.013' }, 'display_volume'],
  ['trailing-stop', { price: '+51%' }, 'price'],
  ['trailing-stop', { price: '+10' }, 'price'],
])('refuses a %s order with %j', async (order_type, terms, field) => {
  const { error } = await scene.place({ ...buy, order_type, ...terms })
  expect(error).toBe(`General:Invalid arguments:${field}`)
})

it('leaves a trailing stop where it is when its amount changes', async () => {
  const { place, maya, moveTo, openOrders } = scene
  const stop = { ...sell, order_type: 'trailing-stop', price: '+2%' }
  const { result } = await place(stop)
  for (const price of [60_000, 59_500]) moveTo(price)
  await maya.ask('PUT', '/orders', { ...stop, txid: result.transaction_id, volume: '0.01' }, 'trade')
  expect(await openOrders()).toMatchObject([{ volume: '0.01' }])
  moveTo(58_700)
  expect(await openOrders()).toEqual([])
})

it('closes no more than there is, also for a sum of money', async () => {
  const { place, positions, openOrders } = scene
  const market = { order_type: 'market', leverage: '5:1' }
  await place({ ...buy, ...market })
  await place({ ...sell, ...market, reduce_only: true, volume: '250', volume_in_quote: true })
  expect(Number((await positions())[0]?.volume_open)).toBeCloseTo(0.007, 4)
  await place({ ...sell, order_type: 'stop-loss', price: '40000', leverage: '5:1', reduce_only: true })
  expect(await openOrders()).toHaveLength(1)
  await place({ ...sell, ...market, reduce_only: true, volume: '9000', volume_in_quote: true })
  expect(await positions()).toEqual([])
  scene.wait(1)
  expect(await openOrders()).toEqual([])
  expect((await place({ ...sell, ...market, reduce_only: true })).error).toBe('Order:No open position')
})

it('takes interest for what is borrowed, and ends it when nothing secures it any more', async () => {
  const { place, moveTo, wait, maya, positions, openOrders, lastClosed } = scene
  await place({ ...buy, order_type: 'market', leverage: '5:1', volume: '0.8' })
  await place({ ...buy, order_type: 'limit', leverage: '5:1', price: '1000' })
  // Each payment has its place in the ledger, also after the computer has slept.
  wait(9 * 3600)
  const [{ transaction_id } = {}] = await positions()
  const ledger = (await maya.get('/ledgers?type=rollover')).result
  const paid = ledger.filter(({ ref_id }: { ref_id: string }) => ref_id === transaction_id)
  expect(paid).toHaveLength(2)
  expect(Number(paid[0].fee)).toBeGreaterThan(0)
  moveTo(25_000)
  expect(await positions()).toEqual([])
  expect(await openOrders()).toEqual([])
  expect(await lastClosed()).toMatchObject({ miscellaneous_flags: ['liquidated'], reduce_only: true })
})
