import { expect, it, vi } from 'vitest'
import { errorReporting } from '@veltra/platform/errorReporting'
import { dropEmpty, readLists } from './readLists'

it('reads what is null as if it had not been sent, but keeps the gaps of a series', () => {
  const order = { id: 'A', order_flags: null, details: { close: null, pair: 'XBT/USD' } }
  const answer = dropEmpty({
    closed: [null, order, null, { id: 'B' }],
    series: ['1', null, '3'],
    count: null,
  })
  expect(answer).toStrictEqual({
    closed: [{ id: 'A', details: { pair: 'XBT/USD' } }, { id: 'B' }],
    series: ['1', null, '3'],
  })
})

it('skips the records that nobody can read, and reports once what they lack', () => {
  const capture = vi.spyOn(errorReporting, 'captureMessage').mockReturnValue()
  const lists = { closed: ['id', 'details.pair'] }
  const good = { id: 'A', details: { pair: 'XBT/USD' } }
  const answer = { closed: [{ id: 'B' }, good, { id: 'C', details: {} }], close_count: 3 }
  expect(readLists(answer, lists, 'getOrders')).toEqual({ closed: [good], close_count: 3 })
  expect(capture.mock.calls).toEqual([['Unreadable record of getOrders.closed: no details.pair', 'warning']])
})

it.each([
  [undefined, { items: ['id'] }, { items: [] }],
  [{ total: 0 }, { items: ['id'] }, { total: 0, items: [] }],
  [undefined, { '': ['id'] }, []],
])('takes a list that is not there for an empty one: %j', (answer, lists, read) => {
  expect(readLists(answer, lists, 'getItems')).toEqual(read)
})
