import type { Account } from '../../accounts/demoAccounts'
import type { Exchange } from '../../createExchange'
import type { FuturesDesk, FuturesFill, FuturesOrder } from '../../futures/createFuturesDesk'
import { sumOf } from '../../trading/positions'

/** Makes a feed of one account, which gives its news each time it is asked. */
type AccountFeed = (exchange: Exchange, account: Account) => () => object[]

type Position = ReturnType<FuturesDesk['positions']>[number]

/** Repeats nothing that was said before. */
function onlyNews(getMessage: () => object): () => object[] {
  let told = ''
  return () => {
    const message = getMessage()
    const text = JSON.stringify(message)
    if (text === told) return []
    told = text
    return [message]
  }
}

const toOrder = ({ id, symbol, isBuy, size, price, time }: FuturesOrder) => ({
  instrument: symbol,
  order_id: id,
  type: 'limit',
  direction: isBuy ? 0 : 1,
  qty: size,
  filled: 0,
  limit_price: price,
  stop_price: 0,
  time: Math.round(time * 1000),
  reduce_only: false,
})

const toFill = ({ id, orderId, symbol, isBuy, size, price, time, fee }: FuturesFill) => ({
  instrument: symbol,
  fill_id: id,
  order_id: orderId,
  order_type: 'limit',
  buy: isBuy,
  qty: size,
  price,
  time: Math.round(time * 1000),
  fee_paid: fee,
  fee_currency: 'USD',
})

const toPosition = (position: Position, index: number) => ({
  instrument: position.symbol,
  balance: position.balance,
  entry_price: position.entryPrice,
  mark_price: position.mark,
  index_price: index,
  pnl: position.pnl,
  initial_margin: position.initialMargin,
  maintenance_margin: position.maintenanceMargin,
  effective_leverage: Number(
    ((Math.abs(position.balance) * position.mark) / position.initialMargin).toFixed(2),
  ),
  return_on_equity: position.pnl / position.initialMargin,
  liquidation_threshold: 0,
  unrealized_funding: 0,
})

function describeWallet({ market, fundingOf, futuresOf, seconds }: Exchange, account: Account) {
  const time = seconds()
  const desk = futuresOf(account)
  const positions = desk.positions(time)
  const total = (amountOf: (position: Position) => number) => sumOf(positions, amountOf).toNumber()
  const held = Array.from(fundingOf(account).futuresWallet(), ([code, amount]) => {
    const asset = market.findAsset(code)
    // Profits and fees are settled in US dollars.
    const quantity = Number(amount) + (code === 'USD' ? desk.realized() : 0)
    return { asset: code, quantity, value: asset ? quantity * market.prices.usd(asset, time) : 0 }
  })
  const cash = sumOf(held, ({ value }) => value).toNumber()
  const pnl = total(position => position.pnl)
  const initial = total(position => position.initialMargin)
  const maintenance = total(position => position.maintenanceMargin)
  const equity = cash + pnl
  const available = Math.max(0, equity - initial)
  const currencies = held.map(({ asset, quantity, value }) => {
    const free = value ? Math.min(quantity, (quantity * available) / value) : 0
    return [asset, { quantity, value, collateral_value: value, available: free }] as const
  })
  return {
    balance_value: cash,
    collateral_value: cash,
    available_margin: available,
    margin_equity: equity,
    initial_margin: initial,
    initial_margin_without_orders: initial,
    maintenance_margin: maintenance,
    total_unrealized: pnl,
    pnl,
    cross: { margin_equity: equity, maintenance_margin: maintenance, initial_margin: initial },
    currencies: Object.fromEntries(currencies),
  }
}

const balancesFeed: AccountFeed = (exchange, account) => {
  let feed = 'balances_snapshot'
  const getNews = onlyNews(() => ({ flex_futures: describeWallet(exchange, account) }))
  return () => {
    const news = getNews().map(message => ({ feed, ...message }))
    feed = 'balances'
    return news
  }
}

const positionsFeed: AccountFeed = (exchange, account) =>
  onlyNews(() => {
    const time = exchange.seconds()
    const contracts = exchange.market.futures.contracts(time)
    const positions = exchange
      .futuresOf(account)
      .positions(time)
      .map(position => {
        const contract = contracts.find(({ symbol }) => symbol === position.symbol)
        return toPosition(position, contract ? exchange.market.futures.ticker(contract, time).index : 0)
      })
    return { feed: 'open_positions', positions }
  })

const ordersFeed: AccountFeed = (exchange, account) => {
  let told: string[] | undefined
  return () => {
    const { orders } = exchange.futuresOf(account)
    const before = told
    told = orders.map(({ id }) => id)
    if (!before) return [{ feed: 'open_orders_snapshot', orders: orders.map(toOrder) }]
    const gone = before.filter(id => !told?.includes(id))
    const added = orders.filter(({ id }) => !before.includes(id))
    return [
      ...gone.map(order_id => ({ feed: 'open_orders', order_id, is_cancel: true })),
      ...added.map(order => ({ feed: 'open_orders', order: toOrder(order), is_cancel: false })),
    ]
  }
}

const fillsFeed: AccountFeed = (exchange, account) => {
  let told: number | undefined
  return () => {
    const { fills } = exchange.futuresOf(account)
    const feed = told === undefined ? 'fills_snapshot' : 'fills'
    const news = fills.slice(told)
    const isNews = told === undefined || news.length > 0
    told = fills.length
    return isNews ? [{ feed, fills: news.map(toFill) }] : []
  }
}

export const ACCOUNT_FEEDS: Readonly<Record<string, AccountFeed>> = {
  balances: balancesFeed,
  fills: fillsFeed,
  notifications_auth: () => onlyNews(() => ({ feed: 'notifications_auth', notifications: [] })),
  open_orders: ordersFeed,
  open_positions: positionsFeed,
}
