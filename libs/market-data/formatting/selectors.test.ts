/*
 * Pins down how prices and amounts are written: the number of decimals, the currency symbol, the
 * locale and the treatment of very small values. The formatters read a hand-made state that holds
 * just the locale, four currencies and one pair. The last table calls `getDecimals` directly, to
 * show which source wins when a pair, a quote or an asset lacks its decimals.
 */
import { expect, it } from 'vitest'
import { getDecimals } from '@veltra/app-shared/formatting/getDecimals'
import type { RootState } from '@veltra/framework/state'
import { AssetFormatter, AssetPriceFormatter } from './selectors'

const createState = (locale: [language: string, region: string]) =>
  ({
    appShared: { language: locale[0], region: locale[1] },
    assets: {
      assetsByAssetClass: {
        currency: [
          { asset: 'XBT', decimals: 10, display_decimals: 5, virtual: true },
          { asset: 'USD', decimals: 4, display_decimals: 2, virtual: false },
          { asset: 'CAD', decimals: 4, display_decimals: 2, virtual: false },
          { asset: 'GBP', decimals: 4, virtual: false },
        ],
      },
      pairsByAssetClass: { currency: [{ name: 'XBTUSD', pair_decimals: 1 }] },
    },
  }) as unknown as RootState

const state = createState(['en', 'US'])

it('writes prices with the decimals of their pair and the symbol of a fiat quote', () => {
  const formatter = AssetPriceFormatter(state, { base: 'XBT', quote: 'USD' })
  expect(formatter.format('64123.5')).toBe('$64,123.5')
  // The same props and state must give the same object, not merely an equal one, so that the
  // formatter can be reused between renders.
  expect(AssetPriceFormatter(state, { base: 'XBT', quote: 'USD' })).toBe(formatter)
  expect(
    AssetPriceFormatter(state, { base: 'XBT', quote: 'USD', ignoreCurrencySymbol: true }).format(1),
  ).toBe('1.0')
  // XBT is no fiat currency, so no symbol is written, and `numDecimals` stands in for the decimals
  // of a pair.
  expect(AssetPriceFormatter(state, { base: 'USD', quote: 'XBT', numDecimals: 3 }).format(1)).toBe('1.000')
})

it('tells the dollars of Canada from others among prices', () => {
  const props = { base: 'XBT', quote: 'CAD', numDecimals: 1, isInList: true }
  expect(AssetPriceFormatter(state, props).format(1)).toBe('C$1.0')
})

it('follows the locale, and writes English in Spain as Spanish', () => {
  const write = (...locale: [string, string]) =>
    AssetPriceFormatter(createState(locale), { base: 'XBT', quote: 'USD' }).format(64123.5)
  expect([write('de', 'DE'), write('en', 'ES')]).toEqual(['64.123,5\u00a0$', '64.123,5\u00a0$'])
})

it('writes a small amount with the decimals of its asset, unless it is to be cut', () => {
  const props = { assetId: 'XBT', decimalPrecision: 'display_decimals' } as const
  // The value lies below 0.00001, one unit of the fifth decimal, so it may use up to the asset's
  // 10 decimals. Cut, it keeps 5 and shows as zero.
  expect(AssetFormatter(state, props).format('0.0000012345')).toBe('0.0000012345')
  expect(AssetFormatter(state, { ...props, shouldTruncate: true }).format('0.0000012345')).toBe('0.00000')
  expect(AssetFormatter(state, props).format(1.5)).toBe('1.50000')
})

// Amounts are cut and not rounded: 1200.157 becomes 1,200.15, so that a balance never seems larger
// than it is.
it.each([
  [undefined, '-$0.07', '$1,200.15'],
  ['decimals', '-$0.0712', '$1,200.157'],
] as const)(
  'writes money in cents, and to its last fraction on request: %s',
  (decimalPrecision, ...texts) => {
    const { format } = AssetFormatter(state, { assetId: 'USD', decimalPrecision })
    expect([format('-0.0712'), format(1200.157)]).toEqual(texts)
    // Whole money keeps two decimals even when exact. 0.004 is less than a cent, and gets further
    // decimals in place of $0.00.
    expect([format(5), format('0.004')]).toEqual(['$5.00', '$0.004'])
  },
)

it('writes money in cents where the exchange tells no decimals for display', () => {
  // GBP has no `display_decimals` in the state, so the chosen field gives nothing and the two
  // cents apply, not the default of 8.
  const { format } = AssetFormatter(state, { assetId: 'GBP', decimalPrecision: 'display_decimals' })
  expect(format('21831.3508071')).toBe('£21,831.35')
})

// A pair's own decimals come first. A null counts like a missing value, and the quote then
// decides: 2 for dollars, 8 for crypto, even though ETH has 5 for display. Those 5 count only
// where no quote is given.
it.each([
  ['the pair', { base: 'XBT', quote: 'USD' }, 1],
  ['a fiat quote of an unknown pair', { base: 'ETH', quote: 'USD' }, 2],
  ['a fiat quote of a pair without any', { base: 'SOL', quote: 'USD' }, 2],
  ['a fiat quote of a pair with none', { base: 'ADA', quote: 'USD' }, 2],
  ['a crypto quote of an unknown pair', { base: 'USD', quote: 'ETH' }, 8],
  ['the asset', { base: 'ETH' }, 5],
  ['an asset without decimals for display', { base: 'DOT' }, 8],
  ['yen', { base: 'JPY' }, 0],
])('takes the decimals of %s', (_, market, decimals) => {
  const sources = {
    fiatCurrencies: { USD: {}, JPY: {} },
    assets: { ETH: { display_decimals: 5 }, DOT: { display_decimals: null } },
    assetPairs: { XBTUSD: { pair_decimals: 1 }, SOLUSD: {}, ADAUSD: { pair_decimals: null } },
  }
  expect(getDecimals({ ...market, ...sources })).toBe(decimals)
})
