import type { Asset } from '@veltra/api/operations/marketRecords'

const CODES = [
  'SEK',
  'ILS',
  'NOK',
  'PLN',
  'DKK',
  'RON',
  'NZD',
  'CZK',
  'BGN',
  'MXN',
  'BRL',
  'ZAR',
  'PHP',
  'MYR',
] as const

/** Currencies that the exchange doesn't list but some users pay with. They take after the euro. */
export const withLocalCurrencies = (assets: readonly Asset[]): readonly Asset[] => {
  const known = new Set(assets.map(({ asset }) => asset))
  const euro = assets.find(({ asset }) => asset === 'EUR')
  if (!euro || CODES.some(code => known.has(code))) return assets
  return [
    ...assets,
    ...CODES.map(code => ({ ...euro, name: code, name_full: code, asset: code, symbol: code })),
  ]
}
