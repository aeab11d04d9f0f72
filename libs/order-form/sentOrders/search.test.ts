import { firstValueFrom, timer } from 'rxjs'
import { expect, it, vi } from 'vitest'
import { getExchangeTime } from '@veltra/api/exchangeTime'
import { changeSession } from '@veltra/framework/session'
import { syncStorageService } from '@veltra/framework/storage'
import { createClock, runEffect } from '@veltra/testing/runEffect'
import { orderSought } from './actions'
import { OWN_TAB, sentOrders, type NewNote } from './notes'
import type { ListedOrder, OrderTerms } from './OrderTerms'
import { createOrderSearch } from './search.effects'

const STATE = { userAccount: { userHash: 'maya' } }
const LIMIT: OrderTerms = {
  base: 'XBT',
  quote: 'USD',
  tradeType: 'sell',
  orderType: 'limit',
  size: '0.50',
  price: '60000',
}

const order = (
  orderId: string,
  terms: Partial<OrderTerms> = {},
  fields: Partial<ListedOrder> = {},
): ListedOrder => ({
  terms: { ...LIMIT, size: '0.5', price2: '0', ...terms },
  outcome: { orderId, rest: 'unknown' },
  openedAt: getExchangeTime(),
  ...fields,
})

const setUp = () => {
  changeSession()
  syncStorageService.clearAll()
  const clock = createClock()
  let orders: readonly ListedOrder[] = []
  const list = vi.fn(async () => orders)
  const start = (ask = list) =>
    runEffect(createOrderSearch('spot', { list: ask, load: () => [], settle: () => [] }, clock), STATE)
      .answers
  const answers = start()
  const note = (name: string, fields: Partial<NewNote> = {}) =>
    sentOrders.note(name, 'maya', { venue: 'spot', market: 'XBTUSD', terms: LIMIT, ...fields })
  /** Gives what was told: that an order is looked for, which one was found for it, or what is new beside it. */
  const wait = async (seconds: number, told = answers) => {
    for (let second = 0; second < seconds; second++) await clock.pass(1000)
    return told.map(({ payload }) => {
      const { name, end } = (payload as ReturnType<typeof orderSought>['payload']).order
      if (end?.name === 'found') return `${name}: ${end.found.outcome.orderId}`
      return `${name}: ${end ? `not ${end.candidates.map(it => it.outcome.orderId).join()}` : '?'}`
    })
  }
  return { note, wait, list, start, clock, show: (...more: readonly ListedOrder[]) => (orders = more) }
}

it('looks for an order from the moment on at which its answer is lost, and takes no older one for it', async () => {
  const { note, wait, show, list } = setUp()
  const old = order('old', {}, { openedAt: getExchangeTime() - 100_000 })
  show(old)
  note('own')
  expect(await wait(30)).toEqual([])
  expect(list).not.toHaveBeenCalled()
  sentOrders.markLost('own')
  expect(await wait(6)).toEqual(['own: ?'])
  show(old, order('new'))
  expect(await wait(4)).toEqual(['own: ?', 'own: new'])
})

it('keeps what was found, though another look that began before it still lacks it', async () => {
  const { note, wait } = setUp()
  note('own')
  sentOrders.markLost('own')
  sentOrders.end(['own'], { name: 'found', found: order('new') })
  sentOrders.end(['own'], { name: 'missing', candidates: [] })
  expect(await wait(60)).toEqual(['own: new'])
})

it.each<[string, Partial<OrderTerms>]>([
  ['side', { tradeType: 'buy' }],
  ['size', { size: '0.4' }],
  ['kind', { orderType: 'take-profit' }],
  ['price', { price: '60001' }],
  ['limit price', { price2: '60000' }],
])('names an order of another %s as new, and never takes it for the lost one', async (_field, terms) => {
  const { note, wait, show } = setUp()
  note('own')
  sentOrders.tell('heard')
  show(order('heard'), order('other', terms))
  sentOrders.markLost('own')
  expect(await wait(60)).toEqual(['own: ?', 'own: not other'])
})

it.each([200, 800])('takes no order for one that never arrived, at %i ms a request', async latency => {
  for (let start = 0; start < 3000; start += 60) {
    const { note, wait, list, clock } = setUp()
    const halfWay = () => firstValueFrom(timer(latency / 2, clock))
    const pass = async (milliseconds: number) => {
      for (let time = 0; time < milliseconds; time += 20) await clock.pass(20)
    }
    let orders: readonly ListedOrder[] = []
    list.mockImplementation(async () => {
      await halfWay()
      const listed = orders
      await halfWay()
      return listed
    })
    note('lost')
    sentOrders.markLost('lost')
    await pass(start)
    note('next')
    await pass(latency / 2)
    orders = [order('next')]
    await pass(latency / 2)
    sentOrders.tell('next')
    sentOrders.drop('next')
    expect(await wait(10)).toEqual(['lost: ?'])
  }
})

it('takes an order for a changed one only once that one is no longer open', async () => {
  const { note, wait, show } = setUp()
  const open = { outcome: { orderId: 'A', rest: 'waits' } } as ListedOrder
  note('change', { replaces: 'A' })
  sentOrders.markLost('change')
  show(order('B'), order('A', { size: '1' }, open))
  expect(await wait(10)).toEqual(['change: ?'])
  show(order('B'))
  expect(await wait(4)).toEqual(['change: ?', 'change: B'])
})

it('takes a new order for one of two alike, with one search for both', async () => {
  const { note, wait, show, list } = setUp()
  for (const name of ['first', 'second']) {
    note(name)
    sentOrders.markLost(name)
  }
  await wait(1)
  expect(list).toHaveBeenCalledOnce()
  show(order('new'))
  expect(await wait(60)).toEqual(['first: ?', 'second: ?', 'first: new', 'second: not '])
})

it('neither asks nor tells again after a restart what the exchange has shown', async () => {
  const { note, wait, start } = setUp()
  note('own')
  sentOrders.markLost('own')
  await wait(60)
  const ask = vi.fn(async () => [])
  expect(await wait(10, start(ask))).toEqual([])
  expect(ask).not.toHaveBeenCalled()
  // The next order still asks first.
  expect(sentOrders.all()).toHaveLength(1)
})

it('goes on although the clock is put right by hours', async () => {
  const { note, wait, show } = setUp()
  note('own')
  sentOrders.markLost('own')
  show(order('new'))
  const clock = vi.spyOn(Date, 'now').mockReturnValue(Date.now() - 5 * 3600 * 1000)
  expect(await wait(3)).toEqual(['own: ?', 'own: new'])
  clock.mockRestore()
})

it('looks for an order whose answer was cut off by the end of the session, once its user is back', async () => {
  const { note, wait, show } = setUp()
  note('own')
  changeSession()
  show(order('new'))
  expect(await wait(3)).toEqual(['own: ?', 'own: new'])
})

it('gives the answer to an order of another tab as long as it may take', async () => {
  const { note, wait, show } = setUp()
  note('own')
  const notes = syncStorageService.getString('sentOrders') ?? ''
  syncStorageService.set('sentOrders', notes.replace(OWN_TAB, 'other'))
  sentOrders.tell('heard')
  show(order('new'))
  expect(await wait(64)).toEqual([])
  expect(await wait(3)).toEqual(['own: ?', 'own: new'])
})
