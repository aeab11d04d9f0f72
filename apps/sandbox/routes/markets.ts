import type { Asset, AssetPair } from '@veltra/api/operations/marketRecords'
import {
  getAssetInfo,
  getMarketDataToken,
  getPairs,
  getPairTickers,
  getUserPairs,
} from '@veltra/api/operations/markets'
import { signedIn, anyone } from '../http/route'
import { commonCode, type ListedAsset } from '../market/assets'
import { isRestricted, type Pair } from '../market/pairs'
import { feeTiersOf } from '../trading/fees'

const CURRENCY_SIGNS: Record<string, string> = {
  USD: '$',
  EUR: '€',
  GBP: '£',
  JPY: '¥',
  CAD: 'C$',
  AUD: 'A$',
}

const FIRST_LAUNCH = Date.UTC(2013, 8, 10) / 1000
const WEEK = 7 * 86_400

/** No bank moves a part of a yen. */
const fundingDecimalsOf = ({ code, isFiat }: ListedAsset) => (code === 'JPY' ? 0 : isFiat ? 2 : 8)

function toAssetRecord(asset: ListedAsset): Asset {
  return {
    asset: asset.code,
    name: asset.name,
    name_full: asset.name,
    symbol: CURRENCY_SIGNS[asset.code] ?? commonCode(asset.code),
    asset_class: 'currency',
    decimals: asset.isFiat ? 4 : 10,
    display_decimals: asset.isFiat ? 2 : 5,
    funding_decimals: fundingDecimalsOf(asset),
    virtual: !asset.isFiat,
    ...(asset.mood.collateral > 0 ? { collateral_value: asset.mood.collateral } : {}),
    metadata: { color_code: asset.color },
  }
}

function toPairRecord(pair: Pair, index: number): AssetPair {
  return {
    name: pair.name,
    base_asset: pair.base.code,
    quote_asset: pair.quote.code,
    base_asset_class: 'currency',
    websockets_name: `${pair.base.code}/${pair.quote.code}`,
    pair_decimals: pair.decimals,
    lot_decimals: 8,
    min_lot: pair.minVolume,
    min_cost: pair.minCost,
    leverage_buy: pair.leverages,
    leverage_sell: pair.leverages,
    // The exchange opened with its biggest markets and has added others ever since.
    launch_time: FIRST_LAUNCH + index * 3 * WEEK,
    fees: feeTiersOf(pair).map(({ volume, taker }) => ({ volume, percent_fee: taker })),
    fees_maker: feeTiersOf(pair).map(({ volume, maker }) => ({ volume, percent_fee: maker })),
  }
}

export const marketRoutes = [
  anyone(getAssetInfo, ({ exchange, query }) =>
    exchange.market.assets
      .map(toAssetRecord)
      .filter(it => it.asset_class === (query.asset_class ?? it.asset_class)),
  ),

  anyone(getPairs, ({ exchange, query }) => {
    const pairs = exchange.market.pairs.filter(pair => query.geo_restrict !== 'true' || !isRestricted(pair))
    return pairs
      .map(toPairRecord)
      .filter(it => it.base_asset_class === (query.base_asset_class ?? it.base_asset_class))
  }),

  signedIn(getUserPairs, ({ exchange }) =>
    exchange.market.pairs.map((pair, index) => ({
      ...toPairRecord(pair, index),
      status: 'online',
      enabled_for_user: !isRestricted(pair),
    })),
  ),

  signedIn(getMarketDataToken, ({ exchange, session }) =>
    exchange.sessions.issueToken(session, 'marketData'),
  ),

  anyone(getPairTickers, ({ exchange, query }) => {
    const nameOf = query.preferred_asset_name === 'new' ? commonCode : (code: string) => code
    const time = exchange.seconds()
    const data = exchange.market.pairs.map(pair => {
      const { ask, bid, last, high, low, changePercent, volume } = exchange.market.ticker(pair, time)
      const price = (value: number) => value.toFixed(pair.decimals)
      const record = {
        ask: price(ask),
        bid: price(bid),
        last: price(last),
        high_24: price(high),
        low_24: price(low),
        change_pct_24: changePercent.toFixed(2),
        volume_24: volume.toFixed(8),
      }
      return [`${nameOf(pair.base.code)}/${nameOf(pair.quote.code)}`, record] as const
    })
    return { data: Object.fromEntries(data) }
  }),
]
