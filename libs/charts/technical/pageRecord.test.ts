/*
 * Checks the record made for the chart page in its three cases, a spot market, a future and no
 * market, along with the shortening of pair names. Nested parts are parsed first, since the record
 * carries them as JSON strings.
 */
import { expect, it } from 'vitest'
import type { AssetPair } from '@veltra/api/operations/marketRecords'
import { moduleManager } from '@veltra/framework/moduleManager'
import { createPageRecord, normalizeAssetPairName, resolveSymbol } from './pageRecord'

// Runs before the tests because creating a record asks for the request headers; the spot test
// expects to find this one again.
moduleManager.configureModule('app', { api: { getRequestHeaders: () => ({ 'X-Test': '1' }) } as never })

const PAIR = { name: 'ETH2.SUSD', websockets_name: 'ETH2.S/USD', pair_decimals: 2 } as AssetPair
const VIEW = { interval: 10_080, chartType: 'candles', decimalSeparator: ',', theme: 'dark' } as const

it.each([
  ['XBTUSD', 'XBTUSD'],
  ['ETH2.SUSD', 'ETH2USD'],
  ['ETH2.SETH.S', 'ETH2ETH'],
])('names the pair %s as %s', (name, expected) => {
  // In the last case the mark occurs in both halves of the name, so one replacement would not be
  // enough.
  expect(normalizeAssetPairName(name)).toBe(expected)
})

it('describes a spot market', () => {
  const record = createPageRecord({ ...VIEW, pair: PAIR })
  expect(record).toMatchObject({ symbol: 'ETH2USD', resolution: 10_080, locale: 'en', decimalSeparator: ',' })
  expect(record.apiURL).toMatch(/\/api\/internal$/)
  expect(JSON.parse(record.headers!)).toEqual({ 'X-Test': '1' })
  expect(JSON.parse(record.resolvedSymbol!)).toEqual(resolveSymbol(PAIR))
  // No decimals is a valid setting and gives 10 ** 0 = 1; only a missing number falls back to two.
  expect(resolveSymbol({ ...PAIR, pair_decimals: 0 }).pricescale).toBe(1)
})

it('describes a future even where its pair has a spot market', () => {
  const record = createPageRecord({ ...VIEW, pair: PAIR, instrument: { symbol: 'pf_xbtusd' } })
  // The pair is passed too, yet must leave no trace, and the symbol comes out in capitals.
  expect(record).toMatchObject({ symbol: 'PF_XBTUSD', isFutures: true })
  expect(record.apiURL).not.toContain('/api/internal')
  expect(JSON.parse(record.resolvedSymbol!)).toMatchObject({
    name: 'PF_XBTUSD',
    type: 'futures',
    pricescale: 1,
  })
})

it('says nothing without a market', () => {
  expect(createPageRecord(VIEW)).toEqual({})
})
