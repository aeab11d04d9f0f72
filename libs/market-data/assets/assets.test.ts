import { describe, expect, it } from 'vitest'
import type { Asset, AssetPair } from '@veltra/api/operations/marketRecords'
import type { Action } from '@veltra/framework/createAction'
import type { RootState } from '@veltra/framework/state'
import { GetViewableAssetPairs } from '../pairs'
import * as actions from './actions'
import { AssetNameGetter, BaseAndQuoteParser } from './identifiers'
import { migrateAssets } from './migrations'
import { assetsReducer } from './reducer'
import { assetsSelector, GetFiatCurrencies, isAllAssetsLoadedSelector } from './selectors'
import { sortAssetsByMarketCap } from './sortAssetsByMarketCap'

const asset = (code: string, more: Partial<Asset> = {}) =>
  ({ asset: code, name: `${code} name`, asset_class: 'currency', virtual: true, ...more }) as Asset
const pair = (base_asset: string, quote_asset: string) =>
  ({
    name: base_asset + quote_asset,
    base_asset,
    quote_asset,
    websockets_name: `${base_asset}/${quote_asset}`,
  }) as AssetPair

const EURO = asset('EUR', { virtual: false })
const ASSETS = [
  asset('XBT'),
  asset('ETH'),
  asset('XRP'),
  asset('USD', { virtual: false }),
  asset('USDT'),
  EURO,
]
const PAIRS = [pair('XBT', 'USD'), pair('ETH', 'USD')]

const reduce = (...all: Action[]) =>
  ({ assets: all.reduce<RootState['assets'] | undefined>(assetsReducer, undefined) }) as RootState

describe('the assets slice', () => {
  it('keeps its lists when the exchange sends the same again', () => {
    const first = reduce(actions.setAssets(ASSETS, 'currency'))
    const second = reduce(
      actions.setAssets(ASSETS, 'currency'),
      actions.setAssets(structuredClone(ASSETS), 'currency'),
    )
    expect(assetsSelector(second)).toBe(assetsSelector(first))
    expect(GetFiatCurrencies(second)).toBe(GetFiatCurrencies(first))
  })

  it.each([
    ['both lists', [actions.setAssets([], 'currency'), actions.setPairs([], 'currency')], true],
    ['failures', [actions.loadAssetsError('down'), actions.loadPairsError('down')], true],
    ['one list', [actions.setAssets(ASSETS, 'currency')], false],
    ['lists of another class', [actions.setAssets([], 'equity'), actions.setPairs([], 'equity')], false],
  ])('counts as loaded after %s: %#', (_case, all, isLoaded) => {
    expect(isAllAssetsLoadedSelector(reduce(...all))).toBe(isLoaded)
  })

  it('adds the local currencies once, after the euro', () => {
    const once = assetsSelector(
      reduce(actions.setAssets(ASSETS, 'currency'), actions.setLocalCurrencyAssets()),
    )
    expect(once).toHaveLength(ASSETS.length + 14)
    expect(once.at(-1)).toMatchObject({ asset: 'MYR', symbol: 'MYR', virtual: false })
    const [withoutEuro, twice] = [ASSETS.slice(0, 2), once].map(list =>
      assetsSelector(reduce(actions.setAssets(list, 'currency'), actions.setLocalCurrencyAssets())),
    )
    expect(withoutEuro).toHaveLength(2)
    expect(twice).toHaveLength(once.length)
  })

  it('takes over what the first version stored', async () => {
    const stored = {
      assets: [EURO, asset('SHARE', { asset_class: 'equity' })],
      _persist: { version: 0, rehydrated: true },
    }
    const state = (await migrateAssets(stored as never, 2)) as unknown as RootState['assets']
    expect(Object.keys(state.assetsByAssetClass)).toEqual(['currency', 'equity'])
    expect(state.assetsByAssetClass.currency?.[0]?.metadata?.color_code).toMatch(/^#/)
    expect(state.pairsByAssetClass).toEqual({})
  })
})

describe('markets of the user', () => {
  const state = reduce(
    actions.setAssets(ASSETS, 'currency'),
    actions.setPairs(PAIRS, 'currency'),
    actions.setGeorestrictedPairNames(['XBTUSD', 'GONEUSD']),
  )

  it.each([
    ['of the region', undefined, ['XBTUSD']],
    ['of the account, as far as it names any', ['ETHUSD', 'GONEUSD'], ['ETHUSD']],
  ])('are those %s that the exchange lists', (_whose, accountAvailablePairs, ids) => {
    const userAccount = { accountAvailablePairs } as RootState['userAccount']
    expect(Object.keys(GetViewableAssetPairs({ ...state, userAccount }))).toEqual(ids)
  })

  it.each([
    ['XXBTZUSD', { base: 'XBT', quote: 'USD' }],
    ['ETHUSDT', { base: 'ETH', quote: 'USDT' }],
    ['USDTEUR', { base: 'USDT', quote: 'EUR' }],
    ['PF_XBTUSD', {}],
    [undefined, {}],
  ])('are split into their assets: %s', (id, parts) => {
    expect(BaseAndQuoteParser(state)(id)).toEqual(parts)
  })

  it.each([
    ['XRP', 'Ripple'],
    ['ETH.S', 'ETH name'],
    ['NEW', 'NEW'],
  ])('name %s as users know it', (id, name) => {
    expect(AssetNameGetter(state)(id)).toBe(name)
  })

  it('rank fiat currencies before crypto, and what has no rank last', () => {
    const sorted = sortAssetsByMarketCap(ASSETS, { BTC: { market_cap_rank: 1 }, XRP: { market_cap_rank: 4 } })
    expect(sorted.map(({ asset }) => asset)).toEqual(['USD', 'EUR', 'XBT', 'XRP', 'ETH', 'USDT'])
  })
})
