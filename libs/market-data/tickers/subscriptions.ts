/**
 * How a market's ticker is subscribed: "lite" updates with each trade, "full" carries the index price and needs a token,
 * "futures" comes from the feed of the futures exchange.
 */
export type SubscriptionClass = 'lite' | 'full' | 'futures'

/** How many readers each symbol has in each class. */
export type SubscriptionState = Readonly<Record<SubscriptionClass, ReadonlyMap<string, number>>>

export interface SubscriptionEvent {
  symbol: string
  type: SubscriptionClass
  /** One reader more, or one less. */
  change: 1 | -1
}

/** What a feed is asked for: each symbol once, in one form. */
export type WireForms = ReadonlyMap<string, SubscriptionClass>

export const createSubscriptionState = (): SubscriptionState => ({
  lite: new Map(),
  full: new Map(),
  futures: new Map(),
})

export const calcNextSubscriptionState = (
  state: SubscriptionState,
  events: readonly SubscriptionEvent[],
): SubscriptionState => {
  const next = { lite: new Map(state.lite), full: new Map(state.full), futures: new Map(state.futures) }
  for (const { symbol, type, change } of events) {
    const count = (next[type].get(symbol) ?? 0) + change
    if (count > 0) next[type].set(symbol, count)
    else next[type].delete(symbol)
  }
  return next
}

/** Without a token a market that should be full is lite, so that its price moves all the same. */
export const getWireForms = ({ lite, full, futures }: SubscriptionState, hasToken: boolean): WireForms => {
  const forms = new Map<string, SubscriptionClass>()
  for (const symbol of futures.keys()) forms.set(symbol, 'futures')
  for (const symbol of lite.keys()) forms.set(symbol, 'lite')
  for (const symbol of full.keys()) forms.set(symbol, hasToken ? 'full' : 'lite')
  return forms
}

export interface SubscriptionMoves {
  subscribe: Readonly<Record<SubscriptionClass, readonly string[]>>
  unsubscribe: Readonly<Record<SubscriptionClass, readonly string[]>>
}

const noSymbols = (): Record<SubscriptionClass, string[]> => ({ lite: [], full: [], futures: [] })

/** What to send so that the feed follows. A symbol that changes its form is in both lists. */
export const calcSubscriptionMoves = (current: WireForms, next: WireForms): SubscriptionMoves => {
  const moves = { subscribe: noSymbols(), unsubscribe: noSymbols() }
  for (const [symbol, form] of current) if (next.get(symbol) !== form) moves.unsubscribe[form].push(symbol)
  for (const [symbol, form] of next) if (current.get(symbol) !== form) moves.subscribe[form].push(symbol)
  return moves
}
