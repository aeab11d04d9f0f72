import { addBaseAndQuoteToSingleOrder } from '../openOrders/assets'

/** The newest first; those of one moment keep their order. */
export const sortTrades = <Item extends { time: number | string }>(trades: readonly Item[]): Item[] =>
  trades.toSorted((one, other) => Number(other.time) - Number(one.time))

/** Adds the exchange codes of the pair, which may name its assets as people do. */
export const addBaseAndQuoteToTrades = <Item extends { pair: string }>(trades: readonly Item[]) =>
  trades.map(addBaseAndQuoteToSingleOrder)
