import { expect, it, vi } from 'vitest'
import { changeSession } from '@veltra/framework/session'
import { syncStorageService } from '@veltra/framework/storage'
import { createClock, runEffect } from '@veltra/testing/runEffect'
import { orderSearchEnded, prepareOrder } from './actions'
import { knownOrders } from './knownOrders'
import { OWN_TAB, sentOrders } from './notes'
import { createOrderSearch, type MarketOrder } from './search.effects'

const STATE = { userAccount: { userHash: 'maya' } }

const order = (orderId: string, fields: Partial<MarketOrder> = {}): MarketOrder => ({
  side: 'buy',
  size: '0.5',
  outcome: { orderId, rest: 'unknown' },
  description: '',
  ...fields,
})

const setUp = async (before: readonly MarketOrder[] = []) => {
  changeSession()
  syncStorageService.clearAll()
  const clock = createClock()
  let orders = before
  const list = vi.fn(async () => orders)
  const { send, answers } = runEffect(createOrderSearch('spot', list, clock), STATE)
  send(prepareOrder('spot', 'XBTUSD'))
  await clock.pass()
  const note = (name: string, known = knownOrders.of('XBTUSD', [])) =>
    sentOrders.note({
      name,
      venue: 'spot',
      user: 'maya',
      market: 'XBTUSD',
      side: 'buy',
      size: '0.50',
      form: {},
      summary: {},
      known,
    })
  const wait = async (seconds: number) => {
    for (let second = 0; second < seconds; second++) await clock.pass(1000)
    return answers
      .filter(({ type }) => type === orderSearchEnded.type)
      .map(({ payload }) => (payload as ReturnType<typeof orderSearchEnded>['payload']).end)
  }
  return { note, wait, list, show: (...more: readonly MarketOrder[]) => (orders = [...before, ...more]) }
}

it('looks for an order from the moment on at which its answer is lost, and takes no older one for it', async () => {
  const { note, wait, show, list } = await setUp([order('old')])
  note('own')
  expect(await wait(30)).toEqual([])
  expect(list).toHaveBeenCalledOnce()
  sentOrders.markLost('own')
  expect(await wait(6)).toEqual([])
  show(order('new'))
  expect(await wait(3)).toMatchObject([{ name: 'found', found: { outcome: { orderId: 'new' } } }])
})

it('takes no order for it of which the user has heard, and names one of another size', async () => {
  const { note, wait, show } = await setUp()
  note('own')
  sentOrders.tell('heard')
  show(order('heard'), order('cut', { size: '0.4' }), order('sold', { side: 'sell' }))
  sentOrders.markLost('own')
  expect(await wait(30)).toMatchObject([{ name: 'unclear', candidates: [{ outcome: { orderId: 'cut' } }] }])
})

it('finds an order that went out before anybody knew the older ones, once it shows up beside them', async () => {
  const { note, wait, show } = await setUp([order('old')])
  note('early', null)
  sentOrders.markLost('early')
  expect(await wait(3)).toEqual([])
  show(order('new'))
  expect(await wait(3)).toMatchObject([{ name: 'found', found: { outcome: { orderId: 'new' } } }])
})

it('forgets an order that has its answer', async () => {
  const { note, wait, list } = await setUp()
  note('own')
  sentOrders.drop('own')
  expect(await wait(30)).toEqual([])
  expect(list).toHaveBeenCalledOnce()
})

it('takes a new order for one of two alike whose answers were lost, and misses the other', async () => {
  const { note, wait, show } = await setUp()
  for (const name of ['first', 'second']) {
    note(name)
    sentOrders.markLost(name)
  }
  show(order('new'))
  const ends = await wait(30)
  expect(ends.map(({ name }) => name)).toEqual(['found', 'missing'])
})

it('goes on although the clock is put right by hours', async () => {
  const { note, wait, show } = await setUp()
  note('own')
  sentOrders.markLost('own')
  const clock = vi.spyOn(Date, 'now').mockReturnValue(Date.now() - 5 * 3600 * 1000)
  show(order('new'))
  expect(await wait(3)).toMatchObject([{ name: 'found' }])
  clock.mockRestore()
})

it('looks for an order whose answer was cut off by the end of the session, once its user is back', async () => {
  const { note, wait, show } = await setUp()
  note('own')
  changeSession()
  show(order('new'))
  expect(await wait(3)).toMatchObject([{ name: 'found' }])
})

it('gives the answer to an order of another tab ten seconds', async () => {
  const { note, wait, show } = await setUp()
  note('own')
  const notes = syncStorageService.getString('sentOrders') ?? ''
  syncStorageService.set('sentOrders', notes.replace(OWN_TAB, 'other'))
  show(order('new'))
  sentOrders.tell('heard')
  expect(await wait(9)).toEqual([])
  expect(await wait(2)).toMatchObject([{ name: 'found' }])
})
