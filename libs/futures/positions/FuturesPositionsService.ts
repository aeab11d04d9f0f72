import { pick } from 'es-toolkit/object'
import { BehaviorSubject, type Observable } from 'rxjs'
import { readList } from '@veltra/api/readLists'
import type { FeedMessage } from '@veltra/web-socket/openConnection'
import type { FuturesPosition, FuturesPositionMessage } from '../symbols/records'
import { transformOpenPositionFromFutures } from '../symbols/transforms'

/** By the symbol of their market. */
export type FuturesPositions = Readonly<Record<string, FuturesPosition>>

/** The user's open positions as the feed tells them. They move with the markets, so they stay outside the store. */
export class FuturesPositionsService {
  /** The latest positions, now and whenever they move. */
  readonly positionsSubject$ = new BehaviorSubject<FuturesPositions>({})
  /** Whether the feed has told them. Until then an empty list says nothing. */
  areKnown = false

  private whitelistedSymbols: ReadonlySet<string> = new Set()

  constructor(feed: { socket: Observable<FeedMessage> }) {
    feed.socket.subscribe(message => {
      if (message.feed !== 'open_positions' || !('positions' in message)) return
      const positions = message.positions as FuturesPositionMessage[] | null
      this.take(readList(positions, ['instrument', 'balance'], 'open_positions'))
    })
  }

  get cache() {
    return this.positionsSubject$.value
  }

  getPosition(symbol?: string | null): FuturesPosition | undefined {
    return symbol ? this.cache[symbol] : undefined
  }

  /** Only these fields of a position, so that a reader can leave out what moves all the time. */
  getPositionSubset<Field extends keyof FuturesPosition>(
    symbol: string | null | undefined,
    fields: readonly Field[],
    positions: FuturesPositions = this.cache,
  ): Partial<Pick<FuturesPosition, Field>> | undefined {
    if (!symbol) return undefined
    const position = positions[symbol]
    return position ? pick(position, [...fields]) : {}
  }

  /** In the order of their symbols. */
  getPositions(positions: FuturesPositions = this.cache) {
    return Object.values(positions).toSorted((one, other) => one.instrument.localeCompare(other.instrument))
  }

  hasAtLeastOnePosition() {
    return Object.keys(this.cache).length > 0
  }

  /** Positions in other markets are left out from the next message on. */
  setWhitelistedSymbols(symbols: readonly string[]) {
    this.whitelistedSymbols = new Set(symbols)
  }

  /** Nothing of a user may reach the next one. */
  clear() {
    this.areKnown = false
    this.positionsSubject$.next({})
  }

  private take(positions: readonly FuturesPositionMessage[]) {
    // Without the markets every position is left out, which doesn't mean that there is none.
    this.areKnown = positions.length === 0 || this.whitelistedSymbols.size > 0
    const known = positions.filter(({ instrument }) => this.whitelistedSymbols.has(instrument))
    this.positionsSubject$.next(
      Object.fromEntries(
        known.map(position => [position.instrument, transformOpenPositionFromFutures(position)]),
      ),
    )
  }
}
