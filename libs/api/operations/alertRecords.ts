export type AlertId = number | string

/** When a price is above, at or above, at or below, or below a threshold. */
export interface AlertCondition {
  type: 'comparison'
  predicate: 'gt' | 'ge' | 'le' | 'lt'
  left: {
    type: 'trading_pair_price'
    /** Common names with a slash, "BTC/USD", or the symbol of a futures contract. */
    pair_name: string
    is_futures: boolean
  }
  /** A decimal text when sent, a number when read. */
  right: { type: 'threshold'; value: string | number }
}

export interface NewMarketAlertTrigger {
  condition: AlertCondition
  handlers: [{ type: 'notification' }]
}

/** A price alert. */
export interface MarketAlertTrigger extends NewMarketAlertTrigger {
  id: AlertId
}

export interface MarketAlertTriggerLog {
  condition: AlertCondition
  /** Unix seconds. */
  triggered_at: number | string
}

export interface AlertsQuery {
  limit?: number
  offset?: number | string
  sort?: 'created'
  market_is_future?: boolean
  market_pair_name?: string
}

export interface AlertsPage<Item> {
  items: Item[]
  /** 0 or absent on the last page. */
  next_offset?: number | string | null
}
