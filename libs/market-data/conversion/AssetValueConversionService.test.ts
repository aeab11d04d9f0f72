/*
 * Checks how prices and daily changes are carried from one asset to another over a small set of
 * markets. One service is filled once and shared by the cases, which only read from it, while the
 * tickers are passed in with each call.
 */
import { describe, expect, it } from 'vitest'
import { AssetValueConversionService } from './AssetValueConversionService'

const service = new AssetValueConversionService()
service.initialize([
  { base: 'SMALL', quote: 'USD' },
  { base: 'BTC', quote: 'USD' },
  { base: 'BTC', quote: 'EUR' },
  { base: 'ETH', quote: 'USD' },
  { base: 'EUR', quote: 'USD' },
  { base: 'LONELY', quote: 'ODD' },
])

/**
 * ETH/USD has a market above but no ticker here, so its path is found and the value is still null.
 */
const tickers = {
  'SMALL/USD': { price: 10, last24HrChange: 100 },
  'BTC/USD': { price: 90_000, last24HrChange: 50 },
  'BTC/EUR': { price: 75_000 },
  'EUR/USD': { price: 1.25, last24HrChange: 25 },
}

describe('AssetValueConversionService', () => {
  it.each([
    ['an asset in itself', 'USD', 'USD', 1],
    ['over one market', 'XBT', 'USD', 90_000],
    ['against the direction of a market', 'USD', 'EUR', 0.8],
    ['over two markets', 'SMALL', 'EUR', 8],
    ['a staked balance as its asset', 'XBT.S', 'EUR', 75_000],
    ['nothing without a way', 'LONELY', 'USD', null],
    ['nothing without a ticker', 'ETH', 'USD', null],
  ])('values %s', (_case, asset, quote, value) => {
    expect(service.convertAssetPrice(asset, quote, tickers)).toBe(value)
  })

  it('tells the change in the quote, not in the currency of the market', () => {
    expect(service.convertAsset24HourPercentChange('BTC', 'USD', tickers)).toBeCloseTo(50)
    // Now 10 / 1.25 = 8. A day ago SMALL stood at 5 and EUR at 1, which gives 5, and 8 / 5 is 60%
    // more.
    expect(service.convertAsset24HourPercentChange('SMALL', 'EUR', tickers)).toBeCloseTo(60)
    expect(service.convertAsset24HourPercentChange('USD', 'USD', tickers)).toBe(0)
  })

  it('names each market once that the conversions need', () => {
    // EUR adds nothing, being the quote itself.
    expect(service.getTickerSymbolsForConversions(['SMALL', 'XBT', 'EUR'], 'EUR')).toEqual([
      ['SMALL', 'USD'],
      ['EUR', 'USD'],
      ['BTC', 'EUR'],
    ])
    expect(service.getTickerSymbolsForConversions(['USD'], 'USD')).toEqual([])
  })
})
