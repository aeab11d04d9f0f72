import { commonCode, type ListedAsset } from '../market/assets'
import type { Pair } from '../market/pairs'
import { anyone } from '../http/route'

const FEES = [
  { volume: 0, percent_fee: 0.4 },
  { volume: 10_000, percent_fee: 0.35 },
  { volume: 50_000, percent_fee: 0.24 },
  { volume: 100_000, percent_fee: 0.22 },
  { volume: 250_000, percent_fee: 0.2 },
  { volume: 1_000_000, percent_fee: 0.16 },
  { volume: 10_000_000, percent_fee: 0.1 },
]
const MAKER_FEES = FEES.map(tier => ({ ...tier, percent_fee: Math.max(0, tier.percent_fee - 0.15) }))

const LAUNCH_OF_EXCHANGE = Date.UTC(2013, 8, 10) / 1000

function toAssetRecord(asset: ListedAsset) {
  return {
    asset: asset.code,
    name: asset.name,
    name_full: asset.name,
    symbol: asset.code,
    asset_class: 'currency',
    decimals: asset.isFiat ? 4 : 10,
    display_decimals: asset.isFiat ? 2 : 5,
    funding_decimals: asset.isFiat ? 2 : 8,
    virtual: !asset.isFiat,
    metadata: { color_code: asset.color },
  }
}

function toPairRecord(pair: Pair) {
  const leverage = pair.turnover > 20e6 ? [2, 3, 4, 5] : pair.turnover > 5e6 ? [2, 3] : []
  return {
    name: pair.name,
    base_asset: pair.base.code,
    quote_asset: pair.quote.code,
    base_asset_class: 'currency',
    quote_asset_class: 'currency',
    websockets_name: `${pair.base.code}/${pair.quote.code}`,
    pair_decimals: pair.decimals,
    lot_decimals: 8,
    min_lot: String(Number((5 / pair.base.usd).toPrecision(1))),
    min_cost: String(Number((0.5 / pair.quote.usd).toPrecision(1))),
    leverage_buy: leverage,
    leverage_sell: leverage,
    launch_time: LAUNCH_OF_EXCHANGE,
    fees: FEES,
    fees_maker: MAKER_FEES,
  }
}

export const marketRoutes = [
  anyone.get('/markets/assets', ({ exchange }) => exchange.market.assets.map(toAssetRecord)),

  anyone.get('/markets', ({ exchange }) => exchange.market.pairs.map(toPairRecord)),

  anyone.get('/markets/tickers', ({ exchange, query }) => {
    const nameOf = query.preferred_asset_name === 'new' ? commonCode : (code: string) => code
    const time = exchange.seconds()
    const data = exchange.market.pairs.map(pair => {
      const { ask, bid, last, high, low, open, volume } = exchange.market.ticker(pair, time)
      const price = (value: number) => value.toFixed(pair.decimals)
      return [
        `${nameOf(pair.base.code)}/${nameOf(pair.quote.code)}`,
        {
          ask: price(ask),
          bid: price(bid),
          last: price(last),
          high_24: price(high),
          low_24: price(low),
          change_pct_24: ((last / open - 1) * 100).toFixed(2),
          volume_24: volume.toFixed(8),
        },
      ] as const
    })
    return { data: Object.fromEntries(data) }
  }),
]
