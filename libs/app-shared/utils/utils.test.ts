import type { OrderType } from '@veltra/api/enumerations'
import { describe, expect, it } from 'vitest'
import { emailHasInvalidChars, emailMaxLenUsingEllipsis, emailObfuscation, isValidEmail } from './email'
import {
  convertSatsToBtc,
  getBalancePercentage,
  isValidNumberInput,
  stringToNumberOrUndefined,
} from './numbers'
import { orderDetailHeadingPriceType, orderDetailPriceDisplay } from './orders'
import { getPropertySafely, memoizeResult } from './records'
import { getExponentialBackoff } from './time'
import { getStateCodeFromId, getStateCodeFromName } from './usStates'

describe('e-mail addresses', () => {
  it.each([
    ['maya@veltra.com', true, ''],
    ["o'neil.j+trade@mail.example.co", true, ''],
    ['maya@veltra', false, ''],
    ['maya@@veltra.com', false, ''],
    ['maya..k@veltra.com', false, ''],
    ['ma ya,@ veltra.com', false, ' ,'],
    ['mäya@veltra.com', false, 'ä'],
  ])('judges %s', (text, isValid, invalidChars) => {
    expect(isValidEmail(text)).toBe(isValid)
    expect(emailHasInvalidChars(text)).toEqual([isValid, invalidChars])
  })

  it.each([
    [30, 25, 40, `${'a'.repeat(11)}...@${'d'.repeat(25)}`],
    [10, 26, 20, `aa...@...${'d'.repeat(11)}`],
    [3, 5, 10, 'aaa@ddddd'],
  ])('cuts %i and %i characters down to %i', (local, domain, maximum, shown) => {
    expect(emailMaxLenUsingEllipsis(`${'a'.repeat(local)}@${'d'.repeat(domain)}`, maximum)).toBe(shown)
  })

  it('hides the name in an address, however short', () => {
    expect(['maya@veltra.com', 'm@veltra.com'].map(emailObfuscation)).toEqual([
      'm•••@veltra.com',
      '•••@veltra.com',
    ])
  })

  it('refuses to cut an address beyond recognition', () => {
    expect(() => emailMaxLenUsingEllipsis('somebody@veltra.com', 14)).toThrow('at least 15')
  })
})

describe('numbers', () => {
  it('takes an amount while it is typed, but no letters, second point or further decimals', () => {
    const valid = ['5', '0.', '.5', '12.34']
    const invalid = ['', '.', 'abc', '1.2.3', '1.234', '-1', '1,5']
    expect([...valid, ...invalid].filter(text => isValidNumberInput(text, 2))).toEqual(valid)
  })

  it('turns the smallest unit into bitcoin without losing any', () => {
    expect(convertSatsToBtc('2100000000000001').toString()).toBe('21000000.00000001')
  })

  it.each([
    [25, 200, '12.50'],
    [5, 0, '0.00'],
    [0, 0, '0.00'],
  ])('shows the share of %d in %d', (value, total, share) => {
    expect(getBalancePercentage(value, total)).toBe(share)
  })

  it.each(['0', '', 'abc', undefined])('takes %j for no number', value => {
    expect(stringToNumberOrUndefined(value)).toBeUndefined()
  })
})

describe('the price of an order', () => {
  const prices = { price: 'trigger', price2: 'limit', averagePrice: 'average' } as never
  const formatter = { format: (value: unknown) => String(value) }
  const t = (key: string) => key.split('.').at(-1) ?? ''

  it.each<[OrderType, boolean, boolean, string, string]>([
    ['market', true, false, 'average', 'avg-price'],
    ['limit', true, false, 'trigger', 'limit-price'],
    ['trailing-stop', false, false, 'trigger', 'stop-loss'],
    ['stop-loss-limit', true, false, 'trigger', 'stop-loss'],
    ['stop-loss-limit', false, false, 'limit', 'limit-price'],
    ['take-profit-limit', true, true, 'limit', 'limit-price'],
    ['take-profit-limit', false, true, 'trigger', 'take-profit'],
  ])('of %s (heading: %s, triggered: %s) has its own label', (type, inHeading, triggered, price, label) => {
    const order = { type, inHeading, triggered }
    expect(orderDetailPriceDisplay({ ...order, ...(prices as object), formatter } as never)).toBe(price)
    expect(orderDetailHeadingPriceType({ ...order, t })).toBe(label)
  })
})

it('finds a state by its exact name and by its number in a profile', () => {
  expect(getStateCodeFromName('New York')).toBe('NY')
  expect(getStateCodeFromName('new york')).toBeUndefined()
  expect(getStateCodeFromId('1')).toBe('AL')
  expect(getStateCodeFromId(0)).toBeUndefined()
})

it('waits longer before each retry, up to the maximum', () => {
  const delayOf = (retryCount: number) =>
    getExponentialBackoff({ base: 2, startingDelay: 3000, maxDelay: 30_000, retryCount })
  expect([1, 2, 4, 5, 500].map(delayOf)).toEqual([3000, 6000, 24_000, 30_000, 30_000])
})

it('tells a missing list from an empty one', () => {
  expect(getPropertySafely(undefined, 'a.0', 0)).toBe(0)
  expect(getPropertySafely({ a: [] }, 'a.0', 0)).toBeUndefined()
})

it('keeps the identity of a result while its content stays', () => {
  let content = 'a'
  const read = memoizeResult(
    () => ({ content }),
    (previous, next) => previous.content === next.content,
  )
  const first = read()
  expect(read()).toBe(first)
  content = 'b'
  expect(read()).toEqual({ content: 'b' })
})
