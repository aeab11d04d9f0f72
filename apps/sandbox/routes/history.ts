import type { Fill } from '../accounts/books'
import { commonCode } from '../market/assets'
import type { Market } from '../market/createMarket'
import { readList, readNumber } from '../http/read'
import { signedIn, WithExtras } from '../http/route'

const PAGE = 50

function toTradeRecord({ pair: name, ...fill }: Fill, market: Market, hasCommonNames: boolean) {
  const pair = market.findPair(name)
  return { ...fill, pair: hasCommonNames && pair ? pair.symbol : `${pair?.base.code}/${pair?.quote.code}` }
}

/** What the user has done: entries of the ledger and trades, newest first. */
export const historyRoutes = [
  signedIn.get('/ledgers', ({ account, exchange, query }) => {
    const assets = readList(query, 'asset')
    const types = readList(query, 'type').filter(type => type !== 'all')
    const start = readNumber(query, 'start', 0)
    const end = readNumber(query, 'end', Infinity)
    const matching = exchange
      .booksOf(account)
      .entries.filter(entry => assets.length === 0 || assets.includes(entry.asset))
      .filter(entry => types.length === 0 || types.includes(entry.type))
      .reverse()
    const page = matching.filter(({ time }) => time > start && time < end)
    return new WithExtras(page.slice(0, readNumber(query, 'limit', PAGE)), { total: matching.length })
  }),

  signedIn.get('/trades/history', ({ account, exchange, query }) => {
    const pairs = readList(query, 'pairs')
    const trades = exchange
      .booksOf(account)
      .fills.filter(fill => pairs.length === 0 || pairs.includes(fill.pair))
      // Closed margin positions are trades too, but there are none yet.
      .filter(fill => query.type !== 'closed_position' || fill.margin !== '0')
      .reverse()
    // A page begins with the trade that the last one ended with.
    const from = query.end ? trades.findIndex(fill => fill.transaction_id === query.end) : 0
    const page = from < 0 ? [] : trades.slice(from, from + readNumber(query, 'limit', PAGE))
    return {
      trades: page.map(fill => toTradeRecord(fill, exchange.market, query.preferred_asset_name === 'new')),
      ...(query.without_count === 'true' ? {} : { count: trades.length }),
    }
  }),

  signedIn.get('/trades/balance', ({ account, exchange, query }) => {
    const { market } = exchange
    const time = exchange.seconds()
    const name = String(query.pair ?? 'XBTUSD')
    const quote = market.findPair(name)?.quote ?? market.assets.find(it => name.endsWith(it.code))
    const quotePrice = quote ? market.prices.usd(quote, time) : 1
    const equity = market.assets.reduce((sum, asset) => {
      const held = Number(exchange.booksOf(account).balances.get(asset.code) ?? 0)
      return sum + (held * asset.mood.collateral * market.prices.usd(asset, time)) / quotePrice
    }, 0)
    return {
      asset: commonCode(quote?.code ?? 'USD'),
      equity: equity.toFixed(4),
      free_margin: equity.toFixed(4),
      margin: '0.0000',
      unrealized_cost: '0.0000',
      unrealized_profit_loss: '0.0000',
    }
  }),
]
