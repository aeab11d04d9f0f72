import { useIsFocused } from '@react-navigation/native'
import { mapValues } from 'es-toolkit/object'
import { isEqual } from 'es-toolkit/predicate'
import { useEffect, useMemo, useState } from 'react'
import { distinctUntilChanged, map } from 'rxjs'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { useFocusObservable } from '@veltra/framework/hooks'
import { tickersService } from './service'
import { getTickersStream, getTickerStream, pickFields, type TickerField } from './streams'
import type { Ticker, TickerMap } from './Ticker'
import { getConvertedTickerList, getSymbolFromParts, type TickerList } from './tickerList'
import { useLiveValue } from './useLiveValue'

interface TickersOptions {
  throttleMs?: number
  enabled?: boolean
  /** The fields that the caller reads, taken at the first render. With "indexPrice" the index price comes too. */
  subscribeTo?: readonly TickerField[]
}

interface TickerOptions extends TickersOptions {
  /** The symbol of a future, in place of base and quote. */
  instrument?: string
  /** Without focus, too: for what can be read beside a panel. */
  always?: boolean
}

interface Subscription {
  /** Must keep its identity while it means the same. */
  tickerList: TickerList
  enabled: boolean
  requiresIndex?: boolean
  /** Without focus, too. */
  always?: boolean
}

/** Keeps the tickers of these markets live while the screen is focused. */
export const useSubscribeTickerList = ({
  tickerList,
  enabled,
  requiresIndex = false,
  always = false,
}: Subscription) => {
  const isFocused = useIsFocused()
  const isActive = (isFocused || always) && enabled && tickerList.length > 0
  useEffect(
    () => (isActive ? tickersService.subscribeTickers(tickerList, { requiresIndex }) : undefined),
    [isActive, tickerList, requiresIndex],
  )
}

/** The live ticker of one market. For texts that change all the time, `getTickerStream` spares the renders. */
export const useTicker = (
  base: string,
  quote: string,
  { throttleMs, instrument, enabled = true, always, subscribeTo = EMPTY_ARRAY }: TickerOptions = {},
): Ticker | undefined => {
  const [fields] = useState(subscribeTo)
  const tickerList = useMemo(
    (): TickerList => [instrument ? [instrument] : [base, quote]],
    [base, quote, instrument],
  )
  useSubscribeTickerList({ tickerList, enabled, always, requiresIndex: fields.includes('indexPrice') })

  const symbol = getSymbolFromParts(instrument ? [instrument] : [base, quote])
  return useLiveValue({
    key: symbol,
    createStream: () => getTickerStream(symbol, { throttleMs, subscribeTo: fields }),
    read: () => tickersService.getTicker(base, quote, instrument),
    enabled,
    always,
  })
}

/** Whether the ticker of a market is of now, and not kept from an earlier connection. */
export const useIsTickerLive = ({ tickerList, enabled }: Pick<Subscription, 'tickerList' | 'enabled'>) => {
  useSubscribeTickerList({ tickerList, enabled })
  const [symbol = ''] = getConvertedTickerList(tickerList)
  const [isLive = false] = useFocusObservable(() => tickersService.watchIsLive(symbol), [symbol], {
    disabled: !enabled,
  })
  return isLive
}

/** The live tickers of several markets by symbol; `loaded` once each of them has one. */
export const useTickers = (
  tickerList: TickerList,
  { throttleMs, enabled = true, subscribeTo = EMPTY_ARRAY }: TickersOptions = {},
): { loaded: boolean; tickers: TickerMap } => {
  const [fields] = useState(subscribeTo)
  const symbols = useMemo(() => getConvertedTickerList(tickerList), [tickerList])
  useSubscribeTickerList({ tickerList, enabled, requiresIndex: fields.includes('indexPrice') })

  const pick = (tickers: TickerMap): TickerMap => mapValues(tickers, ticker => pickFields(ticker, fields))

  const tickers = useLiveValue({
    key: symbols,
    createStream: () =>
      getTickersStream(symbols, { throttleMs }).pipe(
        map(pick),
        distinctUntilChanged((before, now) => fields.length > 0 && isEqual(before, now)),
      ),
    read: () => pick(tickersService.getCacheByTickers(symbols) ?? {}),
    enabled: enabled && symbols.length > 0,
  })
  return { loaded: symbols.every(symbol => symbol in tickers), tickers }
}
