/*
 * Holds the last wallet message of the futures feed and tells listeners, grouped by kind, the part
 * of it they asked for. Messages with a non-empty wallet go to `take`, which compares them with
 * the wallet still held in `latest`, emits to the kinds that have listeners and only then stores
 * the message. Subscriptions go through `listen`, which registers the listener and then replays
 * the held wallet, so a late one needn't wait for the feed. Nothing is merged: a message replaces
 * the one before it as a whole.
 */
import { mapValues } from 'es-toolkit/object'
import { isEqual } from 'es-toolkit/predicate'
import { BehaviorSubject, filter, type Observable } from 'rxjs'
import type { FeedMessage } from '@veltra/web-socket/openConnection'

/** Amounts in US dollars. */
export interface FuturesMargin {
  readonly balance_value?: number
  readonly collateral_value?: number
  readonly pnl?: number
  readonly margin_equity?: number
  readonly initial_margin?: number
  readonly available_margin?: number
  readonly maintenance_margin?: number
}

interface AssetBalance {
  readonly quantity?: number
  readonly available?: number
}

/** The whole futures wallet. */
export interface FlexFutures extends FuturesMargin {
  readonly total_unrealized?: number
  readonly initial_margin_without_orders?: number
  /** Secured by all that is in the wallet. */
  readonly cross?: FuturesMargin
  /** Secured by margin of their own, by market. */
  readonly isolated?: Readonly<
    Record<string, Pick<FuturesMargin, 'initial_margin' | 'pnl' | 'maintenance_margin'>>
  >
  readonly currencies?: Readonly<Record<string, AssetBalance>>
}

export interface BalancesMessage extends FeedMessage {
  readonly flex_futures: FlexFutures
}

export interface FuturesSummary {
  availableMargin?: number
  pnl?: number
  initialMargin?: number
  crossMarginEquity?: number
  crossMaintenanceMargin?: number
}

type Listener<Value> = (value: Value) => void

const FEEDS: readonly unknown[] = ['balances', 'balances_snapshot']

/**
 * An empty wallet is dropped here, so `{}` neither reaches a listener nor replaces the last known
 * one.
 */
const isBalancesMessage = (message: FeedMessage): message is BalancesMessage =>
  FEEDS.includes(message.feed) && Object.keys(message.flex_futures ?? {}).length > 0

/**
 * Missing amounts count as 0, so a wallet that lists only currencies still gives a complete pair.
 */
const toBalance = ({ balance_value: value = 0, total_unrealized: pnl = 0 }: FlexFutures) => ({ value, pnl })

/**
 * Amounts stay undefined when the wallet lacks them, unlike in `toBalance`. The initial margin is
 * the one without orders, and `pnl` isn't the `total_unrealized` that the overview shows.
 */
const toSummary = (wallet: FlexFutures): FuturesSummary => ({
  availableMargin: wallet.available_margin,
  pnl: wallet.pnl,
  initialMargin: wallet.initial_margin_without_orders,
  crossMarginEquity: wallet.cross?.margin_equity,
  crossMaintenanceMargin: wallet.cross?.maintenance_margin,
})

const toAssets = ({ currencies = {} }: FlexFutures): Readonly<Record<string, number>> =>
  mapValues(currencies, ({ quantity = 0 }) => quantity)

const toAssetBalance = ({ quantity = 0, available = 0 }: AssetBalance) => ({ quantity, available })

/**
 * The value counts to its last digit, the pnl only as rounded to three decimals: 1.0001 and 1.0002
 * both read 1.000 and are no news, while 1.002 is.
 */
const isBalanceChanged = (wallet: FlexFutures, before: FlexFutures) => {
  const [now, last] = [toBalance(wallet), toBalance(before)]
  return now.value !== last.value || now.pnl.toFixed(3) !== last.pnl.toFixed(3)
}

const always = () => true

/** The user's futures wallet as the feed tells it. It moves with the markets, so it stays outside the store. */
export class FuturesBalancesService {
  /**
   * Undefined stands for no known wallet, both before the first message and after `clear`.
   */
  private readonly latest = new BehaviorSubject<BalancesMessage | undefined>(undefined)
  /**
   * Listeners by kind. `never` lets listeners of different values share one map, so a kind must be
   * emitted with the same shape here and in `take`.
   */
  private readonly emitter = new Map<string, Set<Listener<never>>>()

  /** The messages that hold the wallet, the last one first. */
  readonly balancesSocket: Observable<BalancesMessage> = this.latest.pipe(
    filter(message => message !== undefined),
  )

  constructor(feed: { socket: Observable<FeedMessage> }) {
    feed.socket.pipe(filter(isBalancesMessage)).subscribe(message => this.take(message))
  }

  get futuresBalances(): { flex_futures?: FlexFutures } {
    return { flex_futures: this.latest.value?.flex_futures }
  }

  /**
   * Both `subscribeAssetBalance` and `take` build the key with this; a key made otherwise would
   * never be told.
   */
  assetListenerName(asset: string) {
    return `balance-${asset}`
  }

  subscribeOverviewBalance(listener: Listener<ReturnType<typeof toBalance>>) {
    return this.listen('balanceData', listener, toBalance)
  }

  /**
   * An unknown margin isn't replayed on subscribing, but a later message without one does tell
   * undefined.
   */
  subscribeAvailableMargin(listener: Listener<number | undefined>) {
    return this.listen('availableMargin', listener, wallet => wallet.available_margin)
  }

  subscribeAssetBalance(asset: string, listener: Listener<ReturnType<typeof toAssetBalance>>) {
    return this.listen(this.assetListenerName(asset), listener, ({ currencies = {} }) => {
      // An asset the wallet doesn't list gives undefined, so `listen` stays silent until a message
      // brings it.
      const balance = currencies[asset]
      return balance && toAssetBalance(balance)
    })
  }

  subscribeAssetsBalances(listener: Listener<ReturnType<typeof toAssets>>) {
    return this.listen('balanceAssets', listener, wallet => {
      const assets = toAssets(wallet)
      // An empty map isn't replayed. `take` can still tell one, when the last asset leaves the
      // wallet.
      return Object.keys(assets).length > 0 ? assets : undefined
    })
  }

  subscribeFuturesSummary(listener: Listener<FuturesSummary>) {
    return this.listen('futuresSummary', listener, toSummary)
  }

  /** Nothing of a user may reach the next one. */
  clear() {
    // Listeners stay registered and hear nothing of this. The next message finds no earlier
    // wallet, so it is news to every kind it tells.
    this.latest.next(undefined)
  }

  /** Adds a listener, and tells all of its kind what is known. */
  private listen<Value>(
    kind: string,
    listener: Listener<Value>,
    read: (wallet: FlexFutures) => Value | undefined,
  ) {
    // A set, so the same function added twice to a kind is called once, and one stop removes it.
    const listeners = this.emitter.get(kind) ?? new Set()
    this.emitter.set(kind, listeners.add(listener as Listener<never>))
    const wallet = this.latest.value?.flex_futures
    const value = wallet && read(wallet)
    if (value !== undefined) this.emit(kind, value)
    return () => void listeners.delete(listener as Listener<never>)
  }

  private emit(kind: string, value: unknown) {
    for (const listener of this.emitter.get(kind) ?? []) listener(value as never)
  }

  private take(message: BalancesMessage) {
    const wallet = message.flex_futures
    // Read before `latest` moves on at the end, or each wallet would be compared with itself.
    const before = this.latest.value?.flex_futures
    /** What nobody listens to is not even computed. */
    const tell = <Value>(
      kind: string,
      read: (wallet: FlexFutures) => Value,
      isNews: (wallet: FlexFutures, before: FlexFutures) => boolean,
    ) => {
      if (!this.emitter.get(kind)?.size) return
      // The first wallet is told without a comparison, as there is nothing to compare it with.
      if (!before || isNews(wallet, before)) this.emit(kind, read(wallet))
    }
    tell('balanceData', toBalance, isBalanceChanged)
    tell('availableMargin', ({ available_margin }) => available_margin, always)
    tell('balanceAssets', toAssets, (now, last) => !isEqual(toAssets(now), toAssets(last)))
    tell('futuresSummary', toSummary, always)
    for (const [asset, balance] of Object.entries(wallet.currencies ?? {})) {
      // Only a changed quantity is news. A change of `available` alone isn't told, though the
      // value sent carries both.
      tell(
        this.assetListenerName(asset),
        () => toAssetBalance(balance),
        (_now, { currencies }) => balance.quantity !== currencies?.[asset]?.quantity,
      )
    }
    // Comes last, so a listener that reads `futuresBalances` while it is being told still sees the
    // previous wallet.
    this.latest.next(message)
  }
}
