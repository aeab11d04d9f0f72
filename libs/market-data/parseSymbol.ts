import { getInverseCommonAssetName } from '@veltra/api/assetNames'

export const FuturesSymbolGroup = { Perpetual: 'P', Fixed: 'F' } as const
export const FuturesSymbolType = { Inverse: 'I', Flex: 'F' } as const

/** What a perpetual contract is called where others show when they mature. */
export const PERPETUAL = 'Perp'

// The base takes what it can and leaves the quote at least three characters.
const CURRENCIES = '(?<currencies>(?<base>[a-z0-9]{2,7})(?<quote>[a-z0-9]{3,4}))'
const MAIN_FORM = new RegExp(
  `^\\s*(?<group>[FPS-])(?<type>[IVFL]?)_${CURRENCIES}(?:_(?<date>(?<year>\\d{2})(?<month>\\d{2})(?<day>\\d{2})))?\\s*$`,
  'i',
)
const TAGGED_FORM = new RegExp(`^\\s*P(?<type>[IVF])_${CURRENCIES}_(?<tag>\\w+)\\s*$`, 'i')

const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec']

/** "28Mar25", from two digits each. */
export const formatMaturityUiString = (year?: string, month?: string, day?: string) => {
  const name = MONTHS[Number(month) - 1]
  return name ? `${day}${name}${year}` : ''
}

type Groups = Readonly<Record<string, string | undefined>>

const match = (text: string, form: RegExp): Groups | undefined => form.exec(text)?.groups

const describeMaturity = ({ group, year, month, day }: Groups) =>
  group === FuturesSymbolGroup.Perpetual ? PERPETUAL : formatMaturityUiString(year, month, day)

/** Reads a symbol such as "PF_XBTUSD" or "FF_XBTUSD_250328"; null when it is none. */
export const parseFuturesSymbol = (text: string) => {
  const found = match(text, MAIN_FORM)
  if (!found) return null
  const { group = '', type = '', currencies = '', base = '', quote = '', date, year, month, day } = found
  return {
    group,
    type,
    currencies,
    pair: `${getInverseCommonAssetName(base)}/${quote}`,
    date,
    year,
    month,
    day,
    marketDescription: describeMaturity(found),
  }
}

export interface ParsedSymbol {
  /** Base and quote as the symbol has them, with a slash; empty for what is no symbol. */
  pair: string
  baseCurrency: string
  quoteCurrency: string
  group?: string
  type?: string
  currencies?: string
  date?: string
  year?: string
  month?: string
  day?: string
  tag?: string
}

/** Reads also the symbols that end with a tag, and gives empty texts for what is no symbol. */
export const parseSymbol = (text: string): ParsedSymbol => {
  const found = match(text, MAIN_FORM) ?? match(text, TAGGED_FORM)
  if (!found) return { pair: '', baseCurrency: '', quoteCurrency: '' }
  const { base: baseCurrency = '', quote: quoteCurrency = '', ...rest } = found
  return { ...rest, pair: `${baseCurrency}/${quoteCurrency}`, baseCurrency, quoteCurrency }
}
