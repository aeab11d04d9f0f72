import { isRecord } from '../isRecord'
import { isPredicate, type Alert } from '../market/createAlerts'
import { readNumber } from '../http/read'
import { invalidArgument } from '../http/Refusal'
import { guarded, signedIn, type Query } from '../http/route'

const PAGE = 30

function readAlert({ condition }: Record<string, unknown>): Omit<Alert, 'id'> {
  if (!isRecord(condition) || !isRecord(condition.left) || !isRecord(condition.right)) {
    throw invalidArgument('condition')
  }
  const { predicate, left, right } = condition
  const threshold = Number(right.value)
  if (!isPredicate(predicate)) throw invalidArgument('predicate', predicate)
  if (!(threshold > 0)) throw invalidArgument('value', right.value)
  return { predicate, threshold, market: String(left.pair_name), isFutures: left.is_futures === true }
}

const toCondition = ({ predicate, market, isFutures, threshold }: Alert) => ({
  type: 'comparison',
  predicate,
  left: { type: 'trading_pair_price', pair_name: market, is_futures: isFutures },
  right: { type: 'threshold', value: threshold },
})

const toRecord = (alert: Alert) => ({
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

const triggers = guarded('triggers')

/** Price alerts. */
export const alertRoutes = [
  signedIn.get('/markets/triggers/alerts', ({ account, exchange, query }) =>
    toPage(exchange.alertsOf(account).waiting(), query, toRecord),
  ),

  signedIn.get('/markets/triggers/alerts/logs', ({ account, exchange, query }) =>
    toPage(exchange.alertsOf(account).past(), query, alert => ({
      condition: toCondition(alert),
      triggered_at: alert.triggeredAt,
    })),
  ),

  triggers.post('/markets/triggers/alerts', ({ account, exchange, body }) =>
    toRecord(exchange.alertsOf(account).add(readAlert(body), exchange.seconds())),
  ),

  triggers.put('/markets/triggers/alerts', ({ account, exchange, body }) =>
    toRecord(exchange.alertsOf(account).change(Number(body.id), readAlert(body), exchange.seconds())),
  ),

  triggers.put('/markets/triggers/alerts/state', ({ account, exchange, body }) => {
    const { ids, state } = body
    if (!Array.isArray(ids)) throw invalidArgument('ids')
    if (state !== 'archived') throw invalidArgument('state', state)
    return { affected_ids: exchange.alertsOf(account).remove(ids.map(Number)) }
  }),
]
