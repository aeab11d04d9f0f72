import { modernAssetIdToLegacy, modernToLegacyAssetPairId } from '@veltra/api/assetNames'
import { getLedgersInfo } from '@veltra/api/operations/ledgers'
import { getTradesHistory, getTradesVolume } from '@veltra/api/operations/trades'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { Fill } from '../accounts/books'
import type { Market } from '../market/createMarket'
import { cutList } from '../http/cutList'
import { invalidArgument } from '../http/Refusal'
import { readList, readNumber } from '../http/read'
import { signedIn, WithExtras } from '../http/route'
import { feeTierOf, tradedVolume } from '../trading/fees'

const PAGE = 50

function toTradeRecord(
  { pair: name, closeTime: _closeTime, feeInBase, closingFee = '0', ...fill }: Fill,
  market: Market,
  { hasCommonNames, isOfPosition }: { hasCommonNames: boolean; isOfPosition: boolean },
) {
  const pair = market.findPair(name)
  return {
    ...fill,
    pair: hasCommonNames && pair ? pair.symbol : `${pair?.base.code}/${pair?.quote.code}`,
    ...(isOfPosition
      ? { fee: new NumberValue(fill.fee).add(closingFee).toString() }
      : feeInBase && { fee: feeInBase, fee_currency: pair?.base.code }),
  }
}

/** What the user has done: entries of the ledger and trades, newest first. */
export const historyRoutes = [
  signedIn(getLedgersInfo, ({ account, exchange, query }) => {
    const assets = readList(query, 'asset')
    const types = readList(query, 'type').filter(type => type !== 'all')
    const start = readNumber(query, 'start', 0)
    const end = readNumber(query, 'end', Infinity)
    const matching = exchange
      .booksOf(account)
      .entries.filter(entry => assets.length === 0 || assets.includes(entry.asset))
      .filter(entry => types.length === 0 || types.includes(entry.type))
      .toSorted((one, other) => other.time - one.time)
    const page = matching.filter(({ time }) => time > start && time < end)
    return new WithExtras(page.slice(0, readNumber(query, 'limit', PAGE)), { total: matching.length })
  }),

  signedIn(getTradesHistory, ({ account, exchange, query }) => {
    const pairs = readList(query, 'pairs')
    const isOfPositions = query.type === 'closed_position'
    const trades = exchange
      .booksOf(account)
      .fills.filter(fill => pairs.length === 0 || pairs.includes(fill.pair))
      .filter(fill => !isOfPositions || fill.close)
      .map(fill => (isOfPositions ? { ...fill, time: fill.closeTime ?? fill.time } : fill))
      .reverse()
      .toSorted((one, other) => other.time - one.time)
    // A page begins with the trade that the last one ended with.
    const page = cutList(trades, {
      start: query.start,
      end: query.end,
      markOf: fill => ({ id: fill.transaction_id, time: fill.time }),
      hasEnd: true,
    }).slice(0, readNumber(query, 'limit', PAGE))
    const style = { hasCommonNames: query.preferred_asset_name === 'new', isOfPosition: isOfPositions }
    return {
      trades: page.map(fill => toTradeRecord(fill, exchange.market, style)),
      ...(query.without_count === 'true' ? {} : { count: trades.length }),
    }
  }),

  /** The fees follow from what the user has traded in the last 30 days. */
  signedIn(getTradesVolume, ({ account, exchange, query }) => {
    const { market } = exchange
    const pair = market.findPair(String(query.pair ?? 'XBTUSD'))
    if (!pair) throw invalidArgument('pair', query.pair)
    const volume = tradedVolume(exchange.booksOf(account), market, exchange.seconds())
    const { tier, next } = feeTierOf(pair, volume)
    const feesOf = (role: 'taker' | 'maker') => [
      {
        pair: modernToLegacyAssetPairId(pair.name),
        fee: tier[role],
        next_fee: next?.[role],
        next_volume: next?.volume,
      },
    ]
    const record = { asset: modernAssetIdToLegacy('USD'), volume: volume.withDecimals(4).toString() }
    return [{ ...record, fees: feesOf('taker'), fees_maker: feesOf('maker') }]
  }),
]
