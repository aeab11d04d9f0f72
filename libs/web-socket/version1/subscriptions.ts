/**
 * Describes what to ask of the public feed and keeps count of who follows what. The builders pair
 * a subscription record with the channel name under which its pairs are counted, and that name
 * carries the interval or depth where there is one. The counting functions are pure: they return
 * new counts, which the caller must store.
 */
interface SubscriptionRecord {
  name: string
  [field: string]: unknown
}

export interface SubscriptionDescription {
  params: readonly { pairNames: readonly string[]; subscription: SubscriptionRecord }[]
  /** The name under which the pairs are counted. */
  channelName: string
}

/** How many streams follow each pair. */
export type PairCounts = Readonly<Record<string, number>>

const describe = (
  channelName: string,
  pairNames: readonly string[],
  subscription: SubscriptionRecord,
): SubscriptionDescription => ({ channelName, params: [{ pairNames, subscription }] })

/**
 * JSON has no undefined, so without a token the field is absent from the message.
 */
export const createTickerSubscribeParams = (pairs: readonly string[], token?: string) =>
  describe('ticker', pairs, { name: 'ticker', token })

export const createFundamentalsSubscribeParams = (pairs: readonly string[], token?: string) =>
  describe('fundamentals', pairs, { name: 'fundamentals', token })

/** The interval is in minutes. */
export const createOHLCSubscribeParams = (pair: string, interval: number, token?: string) =>
  describe(`ohlc-${interval}`, [pair], { name: 'ohlc', interval, token })

export const createOrderBookSubscribeParams = (pair: string, orderBookDepth: number) =>
  describe(`book-${orderBookDepth}`, [pair], { name: 'book', depth: orderBookDepth })

export const createTradeSubscribeParams = (pair: string) => describe('trade', [pair], { name: 'trade' })

/**
 * Missing counts start from nothing, and a pair named twice is counted twice.
 */
export const addPairs = (counts: PairCounts = {}, pairNames: readonly string[]): PairCounts => {
  const next = { ...counts }
  for (const pair of pairNames) next[pair] = (next[pair] ?? 0) + 1
  return next
}

/** Takes one follower from each pair, and tells which pairs have lost their last. */
export const getPairsToUnsubscribe = (counts: PairCounts = {}, pairNames: readonly string[]) => {
  const next = { ...counts }
  // The filter lowers the counts as it goes, so a repeated pair sees its own earlier step: at a
  // count of 2, naming it twice gives 1, then 0, and it is reported once.
  const pairs = pairNames.filter(pair => {
    const count = next[pair]
    // A pair that was not counted has nothing to leave, and gets no entry either.
    if (count === undefined) return false
    next[pair] = Math.max(0, count - 1)
    return count <= 1
  })
  return { pairs, counts: next }
}
