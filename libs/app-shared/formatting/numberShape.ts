type Affixes = readonly [before: string, after: string]

/** How a locale writes numbers. */
export interface NumberShape {
  decimalSeparator: string
  groupSeparator: string
  /** Digits of every group but the last, which has three: Indian English writes 12,34,567. */
  groupSize: number
  /** Spanish groups 12.345 but not 1234. */
  fewestGroupedDigits: number
  positive: Affixes
  negative: Affixes
}

const PARTS = /^(\D*)(\d.*\d)(\D*)$/
const BODY = /^\d+(\D+)(\d+)\D+\d{3}(\D+)\d$/

// Fonts often lack the narrow space that some locales put between groups.
const withPlainSpaces = (text: string) => text.replaceAll('\u202f', '\u00a0')

/** Some phones know no short symbols: "US$5.00" in British English, "5,00 $US" in French. */
const COUNTRY = /(?:[A-Z]{2}|A)(?=[$£¥])|(?<=[$£¥])\s?[A-Z]{2}/

const readShape = (locale: string, options: Intl.NumberFormatOptions): NumberShape => {
  const formatter = new Intl.NumberFormat(locale, {
    ...options,
    numberingSystem: 'latn',
    minimumFractionDigits: 1,
    maximumFractionDigits: 1,
  })
  const write = (value: number) => withPlainSpaces(formatter.format(value)).replace(COUNTRY, '')
  // Not through `formatToParts`, which iOS lacks.
  const scale = options.style === 'percent' ? 100 : 1
  const [, before = '', body = '', after = ''] = PARTS.exec(write(1234567.8 / scale)) ?? []
  const [, beforeNegative = '-', , afterNegative = ''] = PARTS.exec(write(-1234567.8 / scale)) ?? []
  const [, groupSeparator = ',', group = '123', decimalSeparator = '.'] = BODY.exec(body) ?? []
  const isShortGrouped = write(1234.5 / scale).includes(`1${groupSeparator}234`)
  return {
    decimalSeparator,
    groupSeparator,
    groupSize: group.length,
    fewestGroupedDigits: isShortGrouped ? 4 : 5,
    positive: [before, after],
    negative: [beforeNegative, afterNegative],
  }
}

const createAmericanShape = (before: string, after = ''): NumberShape => ({
  decimalSeparator: '.',
  groupSeparator: ',',
  groupSize: 3,
  fewestGroupedDigits: 4,
  positive: [before, after],
  negative: [`-${before}`, after],
})

/** What the first screen needs in the locale of most users: the first use of `Intl` keeps a browser busy for long. */
const AMERICAN_SHAPES = {
  decimal: createAmericanShape(''),
  percent: createAmericanShape('', '%'),
  USD: createAmericanShape('$'),
  EUR: createAmericanShape('€'),
  GBP: createAmericanShape('£'),
}

const DECIMAL = 'decimal'

const shapes = new Map<string, NumberShape>(
  Object.entries(AMERICAN_SHAPES).map(([name, shape]) => [`en-US ${name}`, shape]),
)

const CURRENCY = { style: 'currency', currencyDisplay: 'narrowSymbol' } as const

/** All currencies have their sign at the same end: English in Poland would write €5.00, but 5,00 $. */
const putSign = (shape: NumberShape, locale: string, name: string) => {
  if (!isCurrencyCode(name) || name === 'USD') return shape
  const dollars = getShape(locale, 'USD', { ...CURRENCY, currency: 'USD' })
  // Australian phones that know no short symbol write "USD 5.00", where no sign gives its place to another.
  const hasSign = dollars.positive.some(affix => affix.includes('$'))
  return hasSign ? nameDollars(dollars, shape.positive.join('').trim()) : shape
}

const getShape = (locale: string, name: string, options: Intl.NumberFormatOptions): NumberShape => {
  const key = `${locale} ${name}`
  const known = shapes.get(key)
  if (known) return known
  const own = putSign(readShape(locale, options), locale, name)
  // English in Germany would write 1.234,5 but $1,234.5, and a list of prices holds both.
  const shape =
    name === DECIMAL ? own : { ...getDecimalShape(locale), positive: own.positive, negative: own.negative }
  shapes.set(key, shape)
  return shape
}

const getDecimalShape = (locale: string) => getShape(locale, DECIMAL, {})

const isCurrencyCode = (code: string) => /^[A-Z]{3}$/.test(code)

/**
 * The locale's way to write an amount, with the currency's symbol when one is given. As the code stands beside it, or in the
 * name of the market, the symbol is the short one: "$5.00 USD" abroad too, not "US$5.00 USD" or "CHF 5.00 CHF".
 */
export const getNumberShape = (locale: string, currency?: string) => {
  if (!currency || !isCurrencyCode(currency)) return getDecimalShape(locale)
  const shape = getShape(locale, currency, { ...CURRENCY, currency })
  return shape.positive.some(affix => affix.includes(currency)) ? getDecimalShape(locale) : shape
}

export const nameDollars = (shape: NumberShape, sign = '$'): NumberShape => {
  const name = ([before, after]: Affixes): Affixes => [
    before.replace('$', () => sign),
    after.replace('$', () => sign),
  ]
  return { ...shape, positive: name(shape.positive), negative: name(shape.negative) }
}

export const getPercentShape = (locale: string) => getShape(locale, 'percent', { style: 'percent' })
