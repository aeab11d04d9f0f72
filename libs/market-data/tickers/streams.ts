import { pick } from 'es-toolkit/object'
import {
  asyncScheduler,
  distinctUntilChanged,
  filter,
  map,
  throttleTime,
  type Observable,
  type SchedulerLike,
} from 'rxjs'
import { DEFAULT_THROTTLE_MS } from '../constants'
import { tickersService } from './service'
import type { Ticker, TickerMap } from './Ticker'
import { checkEvery } from './tickerList'

export type TickerField = keyof Ticker

export interface StreamOptions {
  /** The first change of a burst passes at once, the latest one when this time is over. */
  throttleMs?: number
  /** The fields that matter; changes of others don't pass. Without any, every update does. */
  subscribeTo?: readonly TickerField[]
  scheduler?: SchedulerLike
}

const throttle = <Value>({ throttleMs = DEFAULT_THROTTLE_MS, scheduler = asyncScheduler }: StreamOptions) =>
  throttleTime<Value>(throttleMs, scheduler, { leading: true, trailing: true })

export const pickFields = (ticker: Ticker, fields: readonly TickerField[]): Ticker =>
  fields.length === 0 ? ticker : pick(ticker, fields)

/**
 * One market's ticker, now and as it changes, for texts that are written without a render. The symbol is "BTC/USD" or a
 * future's. The stream only listens: `useSubscribeTickerList` keeps the market live.
 */
export const getTickerStream = (
  symbol: string,
  options: StreamOptions = {},
): Observable<Ticker | undefined> => {
  const { subscribeTo = [] } = options
  const isSame = (before?: Ticker, now?: Ticker) =>
    subscribeTo.length > 0 && !!before && !!now && subscribeTo.every(field => before[field] === now[field])
  return tickersService.createSubject(symbol).pipe(distinctUntilChanged(isSame), throttle(options))
}

/** The tickers of several markets by symbol, once each of them has one. */
export const getTickersStream = (
  symbols: readonly string[],
  options: StreamOptions = {},
): Observable<TickerMap> =>
  tickersService.getTickersObservableForSymbols(symbols).pipe(
    filter(checkEvery),
    throttle(options),
    map(tickers => Object.fromEntries(tickers.map((ticker, index) => [symbols[index], ticker]))),
  )
