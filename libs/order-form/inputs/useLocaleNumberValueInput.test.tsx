import { act, renderHook } from '@testing-library/react'
import { useState } from 'react'
import { expect, it, vi } from 'vitest'
import { setAppLocale } from '@veltra/app-shared/appShared/actions'
import { amountRefused$ } from '@veltra/app-shared/formatting/localeInput'
import { NumberValue } from '@veltra/framework/NumberValue'
import { setUpApp } from '@veltra/testing/renderScreen'
import { toNumberValue, useLocaleNumberValueInput } from './useLocaleNumberValueInput'

/** A field with its owner, who keeps decimals, and perhaps one for the emptied field. */
const openField = (start = '', { locale = 'en-US', decimals = 8, ofEmpty = '' } = {}) => {
  const { wrapper } = setUpApp(setAppLocale(locale))
  const { result } = renderHook(
    () => {
      const [value, setValue] = useState(toNumberValue(start))
      const keep = (next = ofEmpty) => setValue(toNumberValue(next))
      const [text, type] = useLocaleNumberValueInput(value, keep, decimals)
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
  ['en-US', '43,000.00', '43000', 1],
  ['en-US', '43,000.50', '43000.5', 1],
  ['en-US', '43.000', '7', 1],
])(
  'never takes thousands for a fraction: in %s, %j pasted over 7 gives %s',
  (locale, text, value, decimals?: number) => {
    const field = openField('7', { locale, decimals })
    field.type(text)
    expect(field.read()[1]).toBe(value)
  },
)

it.each([
  ['en-US', '1,255', 5, '1.255', { shown: '1.255' }],
  ['de-DE', '1.255', 5, '1,255', { shown: '1,255' }],
  ['en-US', '1.255', 5, '1.255'],
  ['en-US', '97,05', 2, '97.05'],
  ['en-US', '97,000', 1, '97.0', { shown: '97.0', maxDecimals: 1 }],
  ['es-ES', '1.250', 0, '1,', { shown: '1,', maxDecimals: 0 }],
  ['en-US', '1,500,', 8, '1.500', { shown: '1.500' }],
])(
  'in %s begins the fraction with either sign: the keys %j, where %d decimals are allowed, show %s',
  (locale, keys, decimals, shown, refusal?: object) => {
    const onRefused = vi.fn()
    const telling = amountRefused$.subscribe(onRefused)
    const field = openField('', { locale, decimals })
    for (const key of keys) field.type(field.read()[0] + key)
    expect(field.read()[0]).toBe(shown)
    expect(onRefused.mock.lastCall?.[0]).toEqual(refusal)
    telling.unsubscribe()
  },
)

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
