/*
 * Runs the pair selectors against real store states instead of mocks. One shared state, built from
 * a small list of pairs, serves most cases; tests that need other flags, a market list or no
 * regional names build their own from the same base actions. Expected orders follow the order of
 * that pair list, so moving or adding a pair changes several results.
 */
import { describe, expect, it } from 'vitest'
import type { Asset, AssetPair } from '@veltra/api/operations/marketRecords'
import { storeAssetPairsInfo } from '@veltra/api/apiSlice/actions/assetPairs'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import type { RootState } from '@veltra/framework/state'
import { stateAfter } from '@veltra/testing/startStore'
import { userCountrySelector } from '@veltra/user-account/identity'
import { setAssets, setGeorestrictedPairNames, setPairs } from '../assets/actions'
import { storeSpotMarginAssetPairs } from '../assetsList/actions'
import {
  baseAndQuoteFromAssetAndAppCurrencyOrFallbackSelector,
  viewableAssetIdsSelector,
} from './viewablePairs'
import * as facts from './pairFacts'
import {
  GetAssetPairIdsOfAssetByAssetId,
  GetAssetPairIdsOfAssetSortedByVolume,
  tickerSymbolsOfPairsOfAssetSelector,
} from './pairsOfAsset'

type FuturesInstruments = RootState['futures']['instruments']

const pair = (base_asset: string, quote_asset: string, more: Partial<AssetPair> = {}) =>
  ({ name: base_asset + quote_asset, base_asset, quote_asset, ...more }) as AssetPair

/**
 * The leverages cover both sides filled, the sell side only, both empty, and fields that are
 * absent altogether.
 */
const PAIRS = [
  pair('XBT', 'EUR', { leverage_buy: [2, 3], leverage_sell: [2, 3, 5], launch_time: 1_700_000_000 }),
  pair('XBT', 'USD', { leverage_buy: [], leverage_sell: [2] }),
  pair('XBT', 'GBP', { leverage_buy: [], leverage_sell: [] }),
  pair('ETH', 'EUR'),
  pair('ETH', 'XBT'),
  pair('ETH2.S', 'ETH'),
]

const assets = ['XBT', 'ETH', 'USD', 'EUR'].map(asset => ({ asset }) as Asset)
const market = [
  setAssets(assets, 'currency'),
  setPairs(PAIRS, 'currency'),
  setFeatureFlags({ MARGIN_BLOCKLIST: ['JP'] }),
]
/**
 * Without names from an account, the viewable pairs fall back to these regional ones, here all of
 * the pairs.
 */
const state = stateAfter(...market, setGeorestrictedPairNames(PAIRS.map(({ name }) => name)))

describe('the pairs of an asset', () => {
  const XBT = { assetId: 'XBT' }

  it('follow the order of the market list once there is one', () => {
    expect(GetAssetPairIdsOfAssetByAssetId(state, XBT)).toEqual(['XBTEUR', 'XBTUSD', 'XBTGBP'])
    // ETHEUR drops out because it is no pair of XBT, and XBTGBP because the list doesn't name it.
    const listed = stateAfter(...market, storeSpotMarginAssetPairs(['XBTUSD', 'ETHEUR', 'XBTEUR']))
    expect(GetAssetPairIdsOfAssetByAssetId(listed, XBT)).toEqual(['XBTUSD', 'XBTEUR'])
    expect(tickerSymbolsOfPairsOfAssetSelector(listed, XBT)).toEqual([
      ['XBT', 'USD'],
      ['XBT', 'EUR'],
    ])
  })

  it.each([
    ['the most traded first', 90_000, ['XBTUSD', 'XBTEUR', 'XBTGBP']],
    ['as they come without a price', null, ['XBTEUR', 'XBTUSD', 'XBTGBP']],
  ])('are sorted by volume: %s', (_case, convertedPrice, order) => {
    // With a price of 90,000, USD counts 20 × 90,000 = 1,800,000 and EUR 900,000. GBP comes last
    // in spite of its volume of 30: tickers are looked up by common names, so the key with XBT is
    // never found and its value is 0. Without a price every value is 0, and the stable sort keeps
    // the incoming order.
    const tickers = { 'BTC/USD': { volume: 20 }, 'BTC/EUR': { volume: 10 }, 'XBT/GBP': { volume: 30 } }
    expect(GetAssetPairIdsOfAssetSortedByVolume(state, { ...XBT, tickers, convertedPrice })).toEqual(order)
  })

  it.each([
    [[], ['XBTEUR', 'XBTUSD', 'XBTGBP', 'PF_XBTUSD']],
    [['US'], ['XBTEUR', 'XBTUSD', 'XBTGBP']],
  ])('come with futures, but not in the countries %o', (futuresTradingCountryRestrictions, ids) => {
    const flags = { futuresEnabled: true, futuresTradingEnabled: true, futuresTradingCountryRestrictions }
    const offered = stateAfter(...market, setFeatureFlags(flags))
    const instruments = [{ symbol: 'PF_XBTUSD', pair: 'XBT/USD' }] as unknown as FuturesInstruments
    const known = { ...offered, futures: { ...offered.futures, instruments } }
    // Empty tickers make all values 0, so the future stays where it was appended, behind the
    // pairs.
    expect(GetAssetPairIdsOfAssetSortedByVolume(known, { ...XBT, tickers: {}, convertedPrice: 1 })).toEqual(
      ids,
    )
  })
})

describe('the market to open for an asset', () => {
  // ETH has no USD pair, so the first of its pairs, ETHEUR, decides. ETH2 is looked up as ETH2.S,
  // whose only quote is ETH. USD is the base of no pair, which gives null.
  it.each([
    ['in the currency of the app', 'XBT', { base: 'XBT', quote: 'USD' }],
    ['in another one', 'ETH', { base: 'ETH', quote: 'EUR' }],
    ['that is staked', 'ETH2', { base: 'ETH2.S', quote: 'ETH' }],
    ['without a market', 'USD', null],
  ])('%s', (_case, assetId, expected) => {
    expect(baseAndQuoteFromAssetAndAppCurrencyOrFallbackSelector(state, { assetId })).toEqual(expected)
  })

  // The pairs themselves are in this store; what it lacks is the regional names, and without
  // allowed names no market is found.
  it('is none while no pairs are known', () => {
    const empty = stateAfter(...market)
    expect(baseAndQuoteFromAssetAndAppCurrencyOrFallbackSelector(empty, { assetId: 'XBT' })).toBeNull()
  })
})

describe('a pair', () => {
  it('has the leverage of its better side, where margin is offered', () => {
    const leverageOf = (assetPairId: string) => facts.AssetPairLeverage(state, { assetPairId })
    // XBTEUR takes its 5 from the sell side, and XBTUSD has only a sell side. Two empty lists and
    // an unknown id both give null, not 0 or -Infinity.
    expect(['XBTEUR', 'XBTUSD', 'XBTGBP', 'GONEUSD'].map(leverageOf)).toEqual([5, 2, null, null])
    expect(facts.HighestLeverageOfAsset(state, { assetId: 'XBT' })).toBe(5)
    expect(facts.HighestLeverageOfAsset(state, { assetId: 'ETH' })).toBeNull()

    // The blocklist is made from the store's own country, so the test doesn't depend on which one
    // that is.
    const blocked = stateAfter(...market, setFeatureFlags({ MARGIN_BLOCKLIST: [userCountrySelector(state)] }))
    expect(facts.AssetPairLeverage(blocked, { assetPairId: 'XBTEUR' })).toBeNull()
    expect(facts.HighestLeverageOfAsset(blocked, { assetId: 'XBT' })).toBeNull()
  })

  it('tells when it was launched, and what the feed says of it', () => {
    expect(facts.AssetPairLaunchTime(state, { assetPairId: 'XBTEUR' })).toBe(1_700_000_000)
    expect(facts.AssetPairLaunchTime(state, { assetPairId: 'XBTUSD' })).toBe('-')

    // The feed's key says BTC while the selectors are asked for XBT, so this also covers the
    // translation to common names. ETH has no entry and shows the defaults.
    const info = { assetPair: 'BTC/USD', hasIndex: true, status: 'post_only' }
    const told = stateAfter(storeAssetPairsInfo({ 'BTC/USD': info }))
    const readInfo = (base: string) => [
      facts.assetPairHasIndexSelector(told, { base, quote: 'USD' }),
      facts.assetPairStatusSelector(told, { base, quote: 'USD' }),
    ]
    expect(readInfo('XBT')).toEqual([true, 'post_only'])
    expect(readInfo('ETH')).toEqual([false, 'online'])
  })
})

// XBT is the base of three pairs and ETH of two; each appears where it first occurs.
it('lists each asset of the viewable pairs once', () => {
  expect(viewableAssetIdsSelector(state)).toEqual(['XBT', 'ETH', 'ETH2.S'])
})
