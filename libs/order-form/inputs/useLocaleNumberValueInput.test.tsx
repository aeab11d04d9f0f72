import { act, renderHook } from '@testing-library/react'
import { useState } from 'react'
import { expect, it } from 'vitest'
import { setAppLocale } from '@veltra/app-shared/appShared/actions'
import { NumberValue } from '@veltra/framework/NumberValue'
import { setUpApp } from '@veltra/testing/renderScreen'
import { toNumberValue, useLocaleNumberValueInput } from './useLocaleNumberValueInput'

/** A field with its owner, who keeps decimals, and perhaps one for the emptied field. */
const openField = (start = '', { locale = 'en-US', decimals = 8, ofEmpty = '', isSum = false } = {}) => {
  const { wrapper } = setUpApp(setAppLocale(locale))
  const { result } = renderHook(
    () => {
      const [value, setValue] = useState(toNumberValue(start))
      const keep = (next = ofEmpty) => setValue(toNumberValue(next))
      const [text, type] = useLocaleNumberValueInput(value, keep, decimals, isSum)
      return { text, type, value: value?.toString(), setValue }
    },
    { wrapper },
  )
  return {
    read: () => [result.current.text, result.current.value],
    type: (text: string) => act(() => result.current.type(text)),
    set: (value: string) => act(() => result.current.setValue(new NumberValue(value))),
  }
}

it.each([
  ['0.12345678', '0.12345678', '0.12345678'],
  ['.', '0.', '0'],
  ['05', '5', '5'],
  ['0.50', '0.50', '0.5'],
  ['1a 2', '7', '7'],
  ['12.000000000', '12', '12'],
  ['90071992547409931.1', '90071992547409931.1', '90071992547409931.1'],
  ['', '', undefined],
  ['0.123456789', '7', '7'],
  ['1,234.5', '1234.5', '1234.5'],
  ['abc', '7', '7'],
  ['1e3', '7', '7'],
  ['１，５', '1.5', '1.5'],
])('takes %j as %j', (typed, text, value) => {
  const field = openField('7')
  field.type(typed)
  expect(field.read()).toEqual([text, value])
})

it('stays empty when its owner keeps a value for that, so that the next digit begins a new number', () => {
  const field = openField('7', { ofEmpty: '0' })
  field.type('')
  expect(field.read()).toEqual(['', '0'])
  field.set('6')
  field.set('0')
  expect(field.read()).toEqual(['0', '0'])
})

it('writes and reads decimals with the comma of the locale', () => {
  const field = openField('0.00000001', { locale: 'de-DE' })
  expect(field.read()).toEqual(['0,00000001', '0.00000001'])
  field.type('1,50')
  expect(field.read()).toEqual(['1,50', '1.5'])
})

it.each([
  ['en-US', '1,000', '7'],
  ['en-US', '120,000 USD', '7'],
  ['en-US', '1.000', '1'],
  ['en-US', '0,125', '0.125'],
  ['de-DE', '1.000', '7'],
  ['de-DE', '1,000', '1'],
])('never takes thousands for a fraction: in %s, %j pasted over 7 gives %s', (locale, text, value) => {
  const field = openField('7', { locale })
  field.type(text)
  expect(field.read()[1]).toBe(value)
})

it('takes the same digits when they are typed one by one, since keypads have one sign only', () => {
  const field = openField()
  for (const text of ['1', '1,', '1,0', '1,00', '1,005']) field.type(text)
  expect(field.read()[1]).toBe('1.005')
})

it.each<[string, string, number, string, isSum?: boolean]>([
  ['en-US', '97,000', 1, '97000'],
  ['es-ES', '1.250.000', 0, '1250000'],
  ['en-US', '97.000', 1, '97'],
  ['en-US', '97,05', 2, '97.05'],
  ['en-US', '97,500.5', 1, '97500.5'],
  ['en-US', '1,250', 5, '1.25'],
  ['en-US', '1,250', 5, '1250', true],
  ['en-US', '1,500,000.50', 5, '1500000.5', true],
  ['de-DE', '1.500,5', 5, '1500.5', true],
  ['en-US', '1,2345', 5, '1.2345', true],
  ['en-US', '66.500,5', 1, '66500.5'],
  ['en-US', '1.100,50', 5, '1100.5', true],
  ['en-IN', '1,50,000.50', 5, '150000.5', true],
  ['en-IN', '1,50,00,000', 1, '15000000'],
  ['en-US', '0,125', 5, '0.125', true],
])(
  'in %s takes %j, typed key by key where %d decimals are allowed, as %s',
  (locale, keys, decimals, value, isSum = false) => {
    const field = openField('', { locale, decimals, isSum })
    for (const key of keys) field.type(field.read()[0] + key)
    expect(field.read()[1]).toBe(value)
  },
)

it('takes no pasted thousands for the fraction that they look like', () => {
  const field = openField()
  for (const text of ['1', '1.', '1.1', '1.10', '1,100']) field.type(text)
  expect(field.read()).toEqual(['1.10', '1.1'])
})

it('shows what others make of the value, also after an unfinished number', () => {
  const field = openField()
  field.type('1.')
  field.set('84000.5')
  expect(field.read()).toEqual(['84000.5', '84000.5'])
  field.set('1')
  field.type('')
  field.set('0.1')
  expect(field.read()).toEqual(['0.1', '0.1'])
})
