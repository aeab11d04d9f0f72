/*
 * Checks how paths and queries become text: values stay within one path segment, dangerous ones
 * are refused, and queries come out sorted and encoded. The tables pair an input with its exact
 * output, so a change of encoding shows up here.
 */
import { describe, expect, it } from 'vitest'
import { createUrl, encodeQuery, fillPath, getPathParams } from './address'

describe('fillPath', () => {
  it.each([
    ['OX1', 'OX1'],
    [17, '17'],
    ['US:NY', 'US:NY'],
    ['a@b+c,d;e=f&g$h', 'a@b+c,d;e=f&g$h'],
    ['../../session?x#y%2F', '..%2F..%2Fsession%3Fx%23y%252F'],
    ['Bitcoin Lightning é', 'Bitcoin%20Lightning%20%C3%A9'],
  ])('puts %j into exactly one segment', (value, segment) => {
    const path = fillPath('/orders/{order_id}/trades', { orderId: value })
    expect(path).toBe(`/orders/${segment}/trades`)
    // The URL parser resolves dot segments and splits off queries and fragments, so an unchanged
    // pathname proves that the value did none of that.
    expect(new URL(path, 'http://exchange').pathname).toBe(path)
  })

  // An undefined argument counts as an empty one, so it is refused too.
  it.each(['', '.', '..', undefined])('refuses %j, which would lead to another operation', orderId => {
    expect(() => fillPath('/orders/{order_id}', { orderId })).toThrow("can't be called with this orderId")
  })
})

it('finds the path parameters of a filled route', () => {
  expect(getPathParams('/account/settings/mfa/main/P1', '/account/settings/mfa/{variant}/{id}')).toEqual({
    variant: 'main',
    id: 'P1',
  })
})

it.each([
  [{}, ''],
  [{ b: true, a: 1, none: undefined, nothing: null }, 'a=1&b=true'],
  [{ keys: ['x', 'y z'], empty: [] }, 'keys=x&keys=y%20z'],
  [{ assets: [{ name: 'XBT' }] }, 'assets=%7B%22name%22%3A%22XBT%22%7D'],
  [{ 'a&b': '1=2&3' }, 'a%26b=1%3D2%263'],
])('encodes the query %j', (query, text) => {
  expect(encodeQuery(query)).toBe(text)
  // An empty query must not leave a lone question mark behind.
  expect(createUrl({ basePath: '/api', path: '/x', query })).toBe(text ? `/api/x?${text}` : '/api/x')
})

it('writes lists with brackets or indices where a service wants them', () => {
  expect(encodeQuery({ status: ['a', 'b'] }, 'brackets')).toBe('status[]=a&status[]=b')
  expect(encodeQuery({ status: ['a', 'b'] }, 'indexed')).toBe('status[0]=a&status[1]=b')
})
