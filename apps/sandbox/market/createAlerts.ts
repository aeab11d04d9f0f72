import { Rejection } from '../Rejection'
import type { Market } from './createMarket'

const PREDICATES = {
  gt: (price: number, threshold: number) => price > threshold,
  ge: (price: number, threshold: number) => price >= threshold,
  le: (price: number, threshold: number) => price <= threshold,
  lt: (price: number, threshold: number) => price < threshold,
}

export type Predicate = keyof typeof PREDICATES

export const isPredicate = (name: unknown): name is Predicate => Object.hasOwn(PREDICATES, String(name))

/** Tells when a market's price is beyond a threshold. */
export type Alert = {
  id: number
  market: string
  isFutures: boolean
  predicate: Predicate
  threshold: number
  /** Seconds since the epoch; 0 as long as it waits. */
  triggeredAt: number
}

export type AlertTerms = Omit<Alert, 'id' | 'triggeredAt'>

/** An alert that an account begins with, at a distance from the price as a part of it. */
export type AlertWish = { market: string; distance: number }

const MOST_ALERTS = 50

export type Alerts = ReturnType<typeof createAlerts>

/** One account's price alerts. Each tells once and then belongs to the past. */
export function createAlerts(
  market: Market,
  wishes: readonly AlertWish[] = [],
  opened = 0,
  tell = (_alert: Alert): void => {},
) {
  let alerts: Alert[] = []
  let count = 0

  const isWaiting = ({ triggeredAt }: Alert) => triggeredAt === 0

  function priceOf(
    { market: name, isFutures }: Pick<AlertTerms, 'market' | 'isFutures'>,
    time: number,
  ): number | undefined {
    const pair = market.findPair(name)
    if (!isFutures) return pair && market.trades.last(pair, time).price
    const contract = market.futures.contracts(time).find(({ symbol }) => symbol === name)
    return contract && market.futures.mark(contract, time)
  }

  function check(alert: AlertTerms, time: number, replaced?: number): void {
    if (priceOf(alert, time) === undefined) {
      throw new Rejection('General:Invalid arguments', 'pair_name')
    }
    const others = alerts.filter(it => isWaiting(it) && it.id !== replaced)
    const isKnown = others.some(
      it =>
        it.market === alert.market && it.predicate === alert.predicate && it.threshold === alert.threshold,
    )
    if (isKnown) throw new Rejection('Triggers:duplicate-alert-trigger')
    if (others.length >= MOST_ALERTS) throw new Rejection('Triggers:too-many-alert-triggers')
  }

  function add(alert: AlertTerms, time: number): Alert {
    check(alert, time)
    const added = { ...alert, id: ++count, triggeredAt: 0 }
    alerts.push(added)
    return added
  }

  for (const { market: name, distance } of wishes) {
    const terms = { market: name, isFutures: !name.includes('/') }
    const price = priceOf(terms, opened) ?? 0
    // People pick round prices.
    const threshold = Number((price * (1 + distance)).toPrecision(2))
    add({ ...terms, predicate: distance > 0 ? 'ge' : 'le', threshold }, opened)
  }

  return {
    /** Newest first. */
    waiting: () => alerts.filter(isWaiting).reverse(),
    past: () =>
      alerts.filter(alert => !isWaiting(alert)).toSorted((one, other) => other.triggeredAt - one.triggeredAt),
    add,
    change(id: number, alert: AlertTerms, time: number): Alert {
      const known = alerts.find(it => it.id === id && isWaiting(it))
      if (!known) throw new Rejection('General:Invalid arguments', 'id')
      check(alert, time, id)
      return Object.assign(known, alert)
    },
    /** Gives the ids that there were. */
    remove(ids: number[]): number[] {
      const removed = alerts.filter(alert => ids.includes(alert.id) && isWaiting(alert))
      alerts = alerts.filter(alert => !removed.includes(alert))
      return removed.map(({ id }) => id)
    },
    advance(now: number): void {
      for (const alert of alerts.filter(isWaiting)) {
        const price = priceOf(alert, now)
        if (!price || !PREDICATES[alert.predicate](price, alert.threshold)) continue
        alert.triggeredAt = now
        tell(alert)
      }
    },
  }
}
