import type { AlertCondition, MarketAlertTrigger } from '@veltra/api/operations/alertRecords'
import {
  createMarketAlertTrigger,
  getMarketAlertTriggerLogs,
  getMarketAlertTriggers,
  setMarketAlertTriggerState,
  updateMarketAlertTrigger,
} from '@veltra/api/operations/markets'
import { isRecord } from '../isRecord'
import { isPredicate, type Alert, type AlertTerms } from '../market/createAlerts'
import { readNumber } from '../http/read'
import { invalidArgument } from '../http/Refusal'
import { signedIn, type Query } from '../http/route'

const PAGE = 30

function readAlert({ condition }: Record<string, unknown>): AlertTerms {
  if (!isRecord(condition) || !isRecord(condition.left) || !isRecord(condition.right)) {
    throw invalidArgument('condition')
  }
  const { predicate, left, right } = condition
  const threshold = Number(right.value)
  if (!isPredicate(predicate)) throw invalidArgument('predicate', predicate)
  if (!(threshold > 0)) throw invalidArgument('value', right.value)
  return { predicate, threshold, market: String(left.pair_name), isFutures: left.is_futures === true }
}

const toCondition = ({ predicate, market, isFutures, threshold }: Alert): AlertCondition => ({
  type: 'comparison',
  predicate,
  left: { type: 'trading_pair_price', pair_name: market, is_futures: isFutures },
  right: { type: 'threshold', value: threshold },
})

const toRecord = (alert: Alert): MarketAlertTrigger => ({
  id: alert.id,
  condition: toCondition(alert),
  handlers: [{ type: 'notification' }],
})

function toPage<Item>(alerts: Alert[], query: Query, toItem: (alert: Alert) => Item) {
  const offset = readNumber(query, 'offset', 0)
  const end = offset + readNumber(query, 'limit', PAGE)
  const { market_pair_name: market, market_is_future: isFuture } = query
  const matching = alerts
    .filter(alert => alert.market === (market ?? alert.market))
    .filter(alert => isFuture === undefined || alert.isFutures === (isFuture === 'true'))
  return {
    items: matching.slice(offset, end).map(toItem),
    next_offset: end < matching.length ? end : 0,
  }
}

/** Price alerts. */
export const alertRoutes = [
  signedIn(getMarketAlertTriggers, ({ account, exchange, query }) =>
    toPage(exchange.alertsOf(account).waiting(), query, toRecord),
  ),

  signedIn(getMarketAlertTriggerLogs, ({ account, exchange, query }) =>
    toPage(exchange.alertsOf(account).past(), query, alert => ({
      condition: toCondition(alert),
      triggered_at: alert.triggeredAt,
    })),
  ),

  signedIn(createMarketAlertTrigger, ({ account, exchange, body }) =>
    toRecord(exchange.alertsOf(account).add(readAlert(body), exchange.seconds())),
  ),

  signedIn(updateMarketAlertTrigger, ({ account, exchange, body }) =>
    toRecord(exchange.alertsOf(account).change(Number(body.id), readAlert(body), exchange.seconds())),
  ),

  signedIn(setMarketAlertTriggerState, ({ account, exchange, body }) => {
    const { ids, state } = body
    if (!Array.isArray(ids)) throw invalidArgument('ids')
    if (state !== 'archived') throw invalidArgument('state', state)
    return { affected_ids: exchange.alertsOf(account).remove(ids.map(Number)) }
  }),
]
