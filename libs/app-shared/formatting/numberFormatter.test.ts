import { afterEach, expect, it, vi } from 'vitest'
import { formatPercentage, getNumberFormatter, PercentFormatter, summarizePrice } from './numberFormatter'

afterEach(() => void vi.restoreAllMocks())

const LOCALES = [
  'en',
  'en-US',
  'en-ZA',
  'de-DE',
  'de-CH',
  'fr-FR',
  'es-ES',
  'nl-NL',
  'pt-PT',
  'hi-IN',
  'tr-TR',
]
const VALUES = [0, 7, -7, 999.995, 1234.5, -12345.678, 123456.789, 98765432.1, 1.005, -0.001]

it.each(LOCALES)('writes numbers as the platform does in %s', locale => {
  const fractions = { minFractions: 2, maxFractions: 2 }
  const digits = { minimumFractionDigits: 2, maximumFractionDigits: 2, signDisplay: 'negative' } as const
  const platform = {
    money: new Intl.NumberFormat(locale, {
      ...digits,
      style: 'currency',
      currency: 'USD',
      currencyDisplay: 'narrowSymbol',
    }),
    plain: new Intl.NumberFormat(locale, digits),
    percent: new Intl.NumberFormat(locale, { ...digits, style: 'percent' }),
  }
  const own = {
    money: getNumberFormatter(locale, { ...fractions, currency: 'USD' }),
    plain: getNumberFormatter(locale, fractions),
    percent: new PercentFormatter(locale, fractions),
  }
  for (const value of VALUES) {
    for (const kind of ['money', 'plain', 'percent'] as const) {
      expect(own[kind].format(value)).toBe(platform[kind].format(value).replaceAll('\u202f', '\u00a0'))
    }
  }
})

it.each([
  ['en-DE', '$91.565,8', '91.565,8'],
  ['en-US', '$91,565.8', '91,565.8'],
  ['en-GB', '$91,565.8', '91,565.8'],
])(
  'writes money in %s with the separators of all other numbers, and names no currency twice',
  (locale, dollars, number) => {
    const write = (currency?: string) => getNumberFormatter(locale, { currency }).format(91565.8)
    expect(['USD', 'AUD', 'CHF', undefined].map(write)).toEqual([dollars, dollars, number, number])
  },
)

it.each([
  ['en-NZ', 'USD', '$5.00'],
  ['en-AU', 'AUD', '$5.00'],
  ['fr-CA', 'USD', '5,00\u00a0$'],
  ['fr-BE', 'GBP', '5,00\u00a0£'],
  ['de-AT', 'AUD', '$\u00a05,00'],
  // The platform puts the sign of the euro before the number, and all others behind it.
  ['en-PL', 'EUR', '5,00\u00a0€'],
])('writes the short symbol in %s also on a phone that knows none', (locale, currency, text) => {
  const { NumberFormat } = Intl
  vi.spyOn(Intl, 'NumberFormat').mockImplementation(function (locales, options) {
    return new NumberFormat(locales, { ...options, currencyDisplay: 'symbol' })
  })
  const { format } = getNumberFormatter(locale, { currency, minFractions: 2, maxFractions: 2 })
  expect(format(5)).toBe(text)
})

it('keeps every digit of a decimal text', () => {
  const { format } = getNumberFormatter('en', { minFractions: 0, maxFractions: 18 })
  expect(format('12345678901234567890.123456789012345678')).toBe(
    '12,345,678,901,234,567,890.123456789012345678',
  )
  expect([1e-7, '1E-8', -1.25e-7, '1.5e3', 1.5e21].map(format)).toEqual([
    '0.0000001',
    '0.00000001',
    '-0.000000125',
    '1,500',
    '1,500,000,000,000,000,000,000',
  ])
})

it('gives small values more decimals, so that they do not show as zero', () => {
  const twoDecimals = { currency: 'USD', minFractions: 2, maxFractions: 2 }
  const price = getNumberFormatter('en', twoDecimals, { smallValueThreshold: 0.01 })
  expect(price.format(0.00001234)).toBe('$0.00001234')
  expect(price.format(0.01)).toBe('$0.01')
  expect(price.format(0)).toBe('$0.00')
  const cut = getNumberFormatter('en', twoDecimals, { smallValueThreshold: 0.01, maxSmallDecimals: 2 })
  expect(cut.format(0.001)).toBe('$0.00')
})

it('shows amounts of yen without decimals, prices with them', () => {
  const yen = { currency: 'JPY', minFractions: 3, maxFractions: 3 }
  expect(getNumberFormatter('en-US', yen).format(1500.5)).toBe('¥1,501')
  expect(getNumberFormatter('en-US', { ...yen, ignoreJpyOverride: true }).format(1500.5)).toBe('¥1,500.500')
})

it.each([
  [0, '0.0'],
  [12.34, '12.3'],
  [0.04, '0.04'],
  [999.96, '1.0K'],
  [1234567, '1.2M'],
  [999_999, '1.0M'],
  [-2.5e9, '-2.5B'],
  [4.2e15, '4,200.0T'],
])('summarises %d as %s', (value, text) => {
  expect(summarizePrice(value, 'en', { asset: 'XBT', maxFractions: 1, padEndValue: 1 })).toBe(text)
})

it.each([
  ['de', 1_100_000, '1,1 Mio.'],
  ['de', 12_345.6, '12.346'],
  ['es', 2.5e9, '2500,0 M'],
  ['en-ES', 12_345.6, '12,3K'],
  ['ru', 4600, '4,6 тыс.'],
  ['zh', 123_456, '12.3万'],
])('uses the short forms of %s: %d is %s', (locale, value, text) => {
  expect(summarizePrice(value, locale, { asset: 'XBT', padEndValue: 1 }).replaceAll('\u00a0', ' ')).toBe(text)
})

it('cuts what somebody owns, but for the noise of sums', () => {
  const { format } = getNumberFormatter('en', { minFractions: 2, maxFractions: 2, cuts: true })
  expect(['4614.629', 4614.629, 0.7 + 0.1, '-0.019'].map(format)).toEqual([
    '4,614.62',
    '4,614.62',
    '0.80',
    '-0.01',
  ])
})

it('keeps the last digits of large amounts', () => {
  const { format } = getNumberFormatter('en', { maxFractions: 8, cuts: true })
  expect([12345678.12345678, 98765432.12345678, 1234567.1 + 0.02345678].map(format)).toEqual([
    '12,345,678.12345678',
    '98,765,432.12345678',
    '1,234,567.12345678',
  ])
})

it('writes changes with their sign', () => {
  expect([1.5, -1.5, 0, 0.004, -0.004].map(value => formatPercentage(value, true, true, true))).toEqual([
    '+1.50%',
    '-1.50%',
    '0.00%',
    '0.00%',
    '0.00%',
  ])
  expect(formatPercentage(-1, true)).toBe('-1.00')
  expect(formatPercentage(1.5)).toBe('1.5')
  expect(formatPercentage(NaN, true, true)).toBe('')
})

it('leaves out the decimals of large amounts where there is little room', () => {
  const { format } = getNumberFormatter('en', { minFractions: 2, maxFractions: 8, mostDigits: 12 })
  const amounts = ['5', '1234567.12345678', '12345678901.12345678']
  expect(amounts.map(format)).toEqual(['5.00', '1,234,567.12346', '12,345,678,901'])
})
