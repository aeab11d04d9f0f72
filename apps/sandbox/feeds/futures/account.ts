/*
 * Turns what an account holds on the futures venue into messages, with numbers in place of exact
 * values and milliseconds in place of seconds. Each entry of ACCOUNT_FEEDS opens a closure for one
 * account, which is then asked again and again and returns only what is new. Its memory lives in
 * that closure, so one closure must serve one subscription. Balances and positions compare the
 * text of the whole message, orders are compared one by one, and fills are counted.
 */
import type { NumberValue } from '@veltra/framework/NumberValue'
import type { Account } from '../../accounts/demoAccounts'
import type { Exchange } from '../../createExchange'
import type { FuturesFill } from '../../futures/createFuturesBooks'
import type { MarginReport } from '../../futures/createMargin'
import { movableOf } from '../../futures/movableOf'
import { describePrices, type FuturesOrder } from '../../futures/order'
import { remainingOf, stopPriceOf, ZERO } from '../../trading/order'

/** Makes a feed of one account, which gives its news each time it is asked. */
type AccountFeed = (exchange: Exchange, account: Account) => () => object[]

/** Repeats nothing that was said before. */
function onlyNews(getMessage: () => object): () => object[] {
  let told = ''
  return () => {
    const message = getMessage()
    // The whole message is compared as text, so a field that differs at every ask, such as the
    // current time, would turn every ask into news.
    const text = JSON.stringify(message)
    if (text === told) return []
    told = text
    return [message]
  }
}

/**
 * The plain and the limit form of a type share one name. A type that is not listed becomes 'limit'
 * in toOrder.
 */
const TYPES: Readonly<Record<string, string>> = {
  'stop-loss': 'stop',
  'stop-loss-limit': 'stop',
  'take-profit': 'take_profit',
  'take-profit-limit': 'take_profit',
  'trailing-stop': 'trailing_stop',
}

/**
 * Number would turn undefined into NaN, and JSON would drop an undefined field; null keeps the
 * field there and empty.
 */
const toNumber = (value: unknown) => (value === undefined ? null : Number(value))

/**
 * Direction is 0 for buy and 1 for sell. An openTime of 1.5 seconds becomes 1500 milliseconds.
 * Without a maximum deviation there are no trailing options at all, only null.
 */
function toOrder(order: FuturesOrder) {
  const { id, contract, terms, signal, executed, openTime } = order
  const { limitPrice, trailingStopMaxDeviation, trailingStopDeviationUnit } = describePrices(order)
  return {
    instrument: contract.symbol,
    order_id: id,
    type: TYPES[terms.type] ?? 'limit',
    direction: terms.side === 'buy' ? 0 : 1,
    qty: remainingOf(order, ZERO).toNumber(),
    filled: executed.toNumber(),
    limit_price: toNumber(limitPrice),
    stop_price: stopPriceOf(order)?.toNumber() ?? null,
    time: Math.round(openTime * 1000),
    reduce_only: terms.isReduceOnly,
    triggerSignal: signal,
    trailing_stop_options: trailingStopMaxDeviation
      ? { max_deviation: Number(trailingStopMaxDeviation), unit: trailingStopDeviationUnit }
      : null,
  }
}

/**
 * Being forced outweighs the rest, so a liquidation is never told as limit or market. 'market'
 * remains for a fill that took liquidity from an order of any type but limit.
 */
const toFill = ({ id, order, volume, price, fee, time, isMaker }: FuturesFill) => ({
  instrument: order.contract.symbol,
  fill_id: id,
  order_id: order.id,
  order_type: order.isForced ? 'liquidation' : isMaker || order.terms.type === 'limit' ? 'limit' : 'market',
  buy: order.terms.side === 'buy',
  qty: volume.toNumber(),
  price: price.toNumber(),
  time: Math.round(time * 1000),
  fee_paid: fee.toNumber(),
  fee_currency: 'USD',
})

/** Dollars with as many decimals as anybody looks at. */
const round = (value: NumberValue) => value.withDecimals(4, true).toNumber()

/**
 * Both ratios are taken on the initial margin: with a value of 5000, a pnl of 50 and a margin of
 * 1000, leverage is 5 and return is 0.05.
 */
const toPosition = (position: MarginReport['positions'][number], index: number) => ({
  instrument: position.contract.symbol,
  balance: position.balance.toNumber(),
  entry_price: position.entryPrice.toNumber(),
  mark_price: position.mark.toNumber(),
  index_price: index,
  pnl: round(position.pnl),
  initial_margin: round(position.initialMargin),
  maintenance_margin: round(position.maintenanceMargin),
  effective_leverage: round(position.value.divide(position.initialMargin, 2)),
  return_on_equity: round(position.pnl.divide(position.initialMargin, 4)),
  liquidation_threshold: position.liquidation.withDecimals(position.contract.pair.decimals).toNumber(),
  unrealized_funding: 0,
})

/**
 * The top level covers the whole wallet, cross the shared margin alone, and isolated each position
 * with margin of its own. Equity is cash plus pnl: 1000 with a pnl of -50 gives 950.
 */
function describeWallet(exchange: Exchange, account: Account) {
  const { market, futuresOf, seconds } = exchange
  const time = seconds()
  const report = futuresOf(account).report(time)
  const { cash, crossCash, crossMargin, crossMaintenance, ordersMargin, pnl } = report
  const isolated = report.positions.filter(({ isIsolated }) => isIsolated)
  // Starts from the cross amount and adds that of each isolated position: 100 with 20 and 30 gives
  // 150. Rounding comes last, so the errors of single positions do not add up.
  const total = (from: NumberValue, amountOf: (position: (typeof isolated)[number]) => NumberValue) =>
    round(isolated.reduce((sum, position) => sum.add(amountOf(position)), from))

  const currencies = futuresOf(account)
    .listHeld()
    .map(({ asset, held }) => {
      const quantity = held.toNumber()
      // The collateral value is this same dollar value, with no discount for the asset.
      const value = quantity * market.prices.usd(asset, time)
      const free = movableOf(exchange, account, asset).toNumber()
      return [asset.code, { quantity, value, collateral_value: value, available: free }] as const
    })
  // The initial margin counts waiting orders too. The available margin found here is also the one
  // given at the top level.
  const cross = {
    balance_value: round(crossCash),
    collateral_value: round(crossCash),
    pnl: round(report.crossPnl),
    margin_equity: round(report.crossEquity),
    available_margin: round(report.available),
    initial_margin: round(crossMargin.add(ordersMargin)),
    maintenance_margin: round(crossMaintenance),
  }
  return {
    available_margin: cross.available_margin,
    balance_value: round(cash),
    collateral_value: round(cash),
    pnl: round(pnl),
    margin_equity: round(cash.add(pnl)),
    initial_margin: total(crossMargin.add(ordersMargin), ({ initialMargin }) => initialMargin),
    initial_margin_without_orders: total(crossMargin, ({ initialMargin }) => initialMargin),
    maintenance_margin: total(crossMaintenance, ({ maintenanceMargin }) => maintenanceMargin),
    total_unrealized: round(pnl),
    cross,
    isolated: Object.fromEntries(
      isolated.map(position => [
        position.contract.symbol,
        {
          initial_margin: round(position.initialMargin),
          pnl: round(position.pnl),
          maintenance_margin: round(position.maintenanceMargin),
        },
      ]),
    ),
    currencies: Object.fromEntries(currencies),
  }
}

/**
 * The name changes after the first ask. That ask always has news, since nothing was told before,
 * so the snapshot name is used exactly once.
 */
const balancesFeed: AccountFeed = (exchange, account) => {
  let feed = 'balances_snapshot'
  const getNews = onlyNews(() => ({ flex_futures: describeWallet(exchange, account) }))
  return () => {
    const news = getNews().map(message => ({ feed, ...message }))
    feed = 'balances'
    return news
  }
}

/**
 * Any change sends the full list again under the same name. When the last position closes, the
 * empty list is itself news.
 */
const positionsFeed: AccountFeed = ({ futuresOf, market, seconds }, account) =>
  onlyNews(() => {
    const time = seconds()
    const positions = futuresOf(account)
      .report(time)
      .positions.map(position => toPosition(position, market.futures.ticker(position.contract, time).index))
    return { feed: 'open_positions', positions }
  })

const ordersFeed: AccountFeed = ({ futuresOf }, account) => {
  let told: Map<string, string> | undefined
  return () => {
    // Kept aside before told is replaced, because both lists are needed to find the differences.
    const before = told
    const orders = futuresOf(account).waiting().map(toOrder)
    told = new Map(orders.map(order => [order.order_id, JSON.stringify(order)]))
    if (!before) return [{ feed: 'open_orders_snapshot', orders }]
    // An order that has left the waiting list is told by its id alone, whatever the reason it
    // left.
    const gone = Array.from(before.keys()).filter(id => !told?.has(id))
    // A new order has no earlier text, so it counts as changed. If A and B were told and now B is
    // altered and C is new, A is told as gone, and B and C in full.
    const changed = orders.filter(({ order_id }) => before.get(order_id) !== told?.get(order_id))
    return [
      ...gone.map(order_id => ({ feed: 'open_orders', order_id, is_cancel: true })),
      ...changed.map(order => ({ feed: 'open_orders', order, is_cancel: false })),
    ]
  }
}

/**
 * Remembers only how many fills were told, which works as long as fills are added at the end and
 * none are removed.
 */
const fillsFeed: AccountFeed = (exchange, account) => {
  let told: number | undefined
  return () => {
    const { fills } = exchange.futuresOf(account)
    const feed = told === undefined ? 'fills_snapshot' : 'fills'
    // With told undefined, slice gives the whole list; with 3 told out of 5, it gives the last
    // two.
    const news = fills.slice(told)
    // The first ask answers even without fills, so the subscriber gets an empty snapshot rather
    // than silence.
    const isNews = told === undefined || news.length > 0
    told = fills.length
    return isNews ? [{ feed, fills: news.map(toFill) }] : []
  }
}

export const ACCOUNT_FEEDS: Readonly<Record<string, AccountFeed>> = {
  balances: balancesFeed,
  fills: fillsFeed,
  // The message never changes, so it is told once for each subscription.
  notifications_auth: () => onlyNews(() => ({ feed: 'notifications_auth', notifications: [] })),
  open_orders: ordersFeed,
  open_positions: positionsFeed,
}
