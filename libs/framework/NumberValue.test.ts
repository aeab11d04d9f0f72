import { describe, expect, it } from 'vitest'
import { NumberValue } from './NumberValue'

describe('NumberValue', () => {
  it.each([
    [new NumberValue('0.1').add('0.2'), '0.3'],
    [new NumberValue('1e-10').multiply(3), '0.0000000003'],
    [new NumberValue('100000000000000000000000').subtract('0.00000001'), '99999999999999999999999.99999999'],
    [new NumberValue('0.999').withDecimals(2), '0.99'],
    [new NumberValue(1.5).withDecimals(3), '1.500'],
    [new NumberValue(1.5).withDecimals(3, true), '1.5'],
    [new NumberValue(1).divide(3, 4), '0.3333'],
    [new NumberValue(-1.239, 2), '-1.23'],
  ])('counts exactly and cuts, never rounds up (%#)', (value, text) => {
    expect(value.toString()).toBe(text)
  })

  it('survives the state tree', () => {
    const value = new NumberValue('1.20', 2)
    const record = JSON.parse(JSON.stringify(value.toRecord()))
    expect(new NumberValue(record).toString()).toBe('1.20')
    expect(record).toEqual(value.toRecord())
  })

  it.each([
    ['a division by zero', new NumberValue(1).divide(0)],
    ['an amount that an answer lacks', new NumberValue(undefined!).add(1)],
    ['a null', new NumberValue(null!, 2)],
    ['a text without digits', new NumberValue(1).multiply('')],
  ])('is not finite after %s', (_cause, value) => {
    expect(value.isFinite()).toBe(false)
  })
})
