/*
 * Checks how pair names and futures symbols are translated between the two sets of codes, and how
 * lists of favourites are edited.
 */
import { expect, it } from 'vitest'
import {
  getCommonPairName,
  getInverseCommonPairName,
  syncPairs,
  toVenueFuture,
  updatePairs,
} from './favoritePairs'

// "SCXBT" has no code at its start, but two letters remain before "XBT", enough for the ending to
// count as a code.
it.each([
  ['XBT/USD', 'BTC/USD'],
  ['ETH/XBT', 'ETH/BTC'],
  ['XBTUSD', 'BTCUSD'],
  ['XDGXBT', 'DOGEBTC'],
  ['SCXBT', 'SCBTC'],
  ['PF_XBTUSD', 'PF_BTCUSD'],
  ['XBT', 'BTC'],
])('calls %s by its common name', (name, common) => expect(getCommonPairName(name)).toBe(common))

// "WBTC" stays whole because only one letter would remain before "BTC".
it.each([
  ['BTC/USD', 'XBT/USD'],
  ['DOGE/USD', 'XDG/USD'],
  ['ETHBTC', 'ETHXBT'],
  // A Bitcoin in wrapping paper is another asset.
  ['WBTC/USD', 'WBTC/USD'],
  ['WBTCUSD', 'WBTCUSD'],
  ['WBTC', 'WBTC'],
])('finds %s under the code of the exchange', (common, name) =>
  expect(getInverseCommonPairName(common)).toBe(name),
)

it('turns futures into what the account keeps, and back', () => {
  const { futures } = syncPairs([], ['PF_XBTUSD', 'PF_DOGEUSD'])
  expect(futures).toEqual([{ instrument: 'PF_BTCUSD' }, { instrument: 'PF_DOGEUSD' }])
  expect(futures?.map(({ instrument }) => toVenueFuture(instrument))).toEqual(['PF_XBTUSD', 'PF_DOGEUSD'])
})

it('changes the named lists alone, and holds each favourite once', () => {
  const favorites = { spot: [{ instrument: 'BTC/USD' }], margin: [{ instrument: 'BTC/USD' }] }
  const added = updatePairs('BTC/USD', ['spot'], 'ADD', favorites)
  // The old entry is filtered out before the new one is appended, so adding it twice leaves one.
  expect(added).toEqual(favorites)
  expect(updatePairs('BTC/USD', ['spot', 'margin'], 'REMOVE', added)).toEqual({ spot: [], margin: [] })
})
