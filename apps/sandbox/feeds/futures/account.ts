const NO_MARGIN = {
  balance_value: 0,
  collateral_value: 0,
  available_margin: 0,
  margin_equity: 0,
  initial_margin: 0,
  initial_margin_without_orders: 0,
  maintenance_margin: 0,
  total_unrealized: 0,
  pnl: 0,
}

/** What an account's feeds open with, while nobody has traded futures. */
export const ACCOUNT_FEEDS: Readonly<Record<string, object>> = {
  balances: {
    feed: 'balances_snapshot',
    flex_futures: { ...NO_MARGIN, cross: { margin_equity: 0, maintenance_margin: 0 }, currencies: {} },
  },
  fills: { feed: 'fills_snapshot', fills: [] },
  notifications_auth: { feed: 'notifications_auth', notifications: [] },
  open_orders: { feed: 'open_orders_snapshot', orders: [] },
  open_positions: { feed: 'open_positions', positions: [] },
}
