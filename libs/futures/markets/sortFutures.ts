/*
 * Orders futures for a list, either by name or by a figure from their tickers. Nothing is filtered
 * out one by one: the result holds all instruments or, when the instruments or the needed tickers
 * are missing, none.
 */
import { orderBy } from 'es-toolkit/array'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { type SortDirection } from '@veltra/market-data/collections'
import type { FuturesSortBy } from '@veltra/market-data/homeFilters/filters'
import { tickersService } from '@veltra/market-data/tickers/service'
import type { Ticker, TickerMap } from '@veltra/market-data/tickers/Ticker'
import type { FuturesInstrument } from '../symbols/createFuturesSymbol'

const nameOf = ({ pair, marketDescription }: FuturesInstrument) =>
  `${getCommonAssetName(pair.split('/')[0] ?? '')} ${marketDescription}`

/**
 * An instrument without a ticker still gets a rank. For the change it is -Infinity, below even the
 * worst loss, as 0 would put it among the markets that stand still.
 */
const RANKS: Readonly<Record<Exclude<FuturesSortBy, 'ticker'>, (ticker?: Ticker) => number>> = {
  last24HrChange: ticker => ticker?.last24HrChange ?? -Infinity,
  markPrice: ticker => ticker?.markPrice ?? 0,
  volume: ({ volume = 0, price = 0 } = {}) => volume * price,
}

/** The largest first for "desc", but names from A to Z. */
export const sortAndFilterFutures = (
  instruments: readonly FuturesInstrument[] | null | undefined,
  sortBy: FuturesSortBy,
  direction: SortDirection,
  tickers: TickerMap | undefined = tickersService.getAllTickers(),
): readonly FuturesInstrument[] => {
  if (!instruments) return EMPTY_ARRAY
  if (sortBy === 'ticker') {
    // toSorted makes a copy, so reversing it in place leaves the caller's list alone.
    const sorted = instruments.toSorted((one, other) => nameOf(one).localeCompare(nameOf(other)))
    return direction === 'asc' ? sorted.reverse() : sorted
  }
  // Checked only here, because sorting by name works without tickers.
  if (!tickers) return EMPTY_ARRAY
  const rankOf = RANKS[sortBy]
  return orderBy(instruments, [({ symbol }) => rankOf(tickers[symbol])], [direction])
}
