import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { distinctUntilChanged, map } from 'rxjs'
import { tickersHasBeenInitialized } from '@veltra/api/apiSlice'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { useSubscribeTickerList } from '../tickers/hooks'
import { tickersService } from '../tickers/service'
import { getTickersStream } from '../tickers/streams'
import type { TickerMap } from '../tickers/Ticker'
import { getConvertedTickerList, type TickerList } from '../tickers/tickerList'
import { useLiveValue } from '../tickers/useLiveValue'
import { assetValueConversionService as service } from './AssetValueConversionService'

interface ConversionOptions {
  enabled?: boolean
  throttleMs?: number
}

/** The markets over which the assets can be valued in the quote; none until the markets are known. */
export const useGetAssetValueTickerList = (assets: string | readonly string[], quote: string): TickerList => {
  const isReady = useSelector(tickersHasBeenInitialized)
  const codes = typeof assets === 'string' ? assets : assets.join()
  return useMemo(
    () => (isReady ? service.getTickerSymbolsForConversions(codes.split(','), quote) : EMPTY_ARRAY),
    [isReady, codes, quote],
  )
}

interface Conversion<Value> extends ConversionOptions {
  assets: string | readonly string[]
  quote: string
  convert: (tickers: TickerMap, needed: readonly string[]) => Value
}

/** What `convert` makes of the live tickers between the assets and the quote. */
const useConversion = <Value>({ assets, quote, convert, enabled = true, throttleMs }: Conversion<Value>) => {
  const tickerList = useGetAssetValueTickerList(assets, quote)
  const symbols = getConvertedTickerList(tickerList)
  // A link may open a panel above a screen that is still to fill.
  const known = tickersService.getCacheByTickers(symbols) ?? {}
  useSubscribeTickerList({ tickerList, enabled, always: symbols.some(symbol => !(symbol in known)) })
  return useLiveValue({
    key: tickerList,
    createStream: () =>
      getTickersStream(symbols, { throttleMs }).pipe(
        map(tickers => convert(tickers, symbols)),
        distinctUntilChanged(),
      ),
    read: () => convert(tickersService.getAllTickers(), symbols),
    enabled: enabled && tickerList.length > 0,
  })
}

/** The value of one unit of the asset in the quote, null while it can't be told; 1 while the hook is disabled. */
export const useAssetValueConvertPrice = (
  asset: string,
  quote: string,
  { enabled = true, throttleMs }: ConversionOptions = {},
): number | null => {
  const price = useConversion({
    assets: asset,
    quote,
    convert: tickers => service.convertAssetPrice(asset, quote, tickers),
    enabled,
    throttleMs,
  })
  return enabled ? price : 1
}

/** How many percent the asset's value in the quote has changed in 24 hours. */
export const useAsset24HourChangeConversion = (asset: string, quote: string): number | undefined =>
  useConversion({
    assets: asset,
    quote,
    convert: tickers => service.convertAsset24HourPercentChange(asset, quote, tickers) ?? undefined,
  })

export interface AssetValueConversion {
  /** Every ticker that the conversions need is there. */
  loaded: boolean
  getConvertedPrice: (asset: string) => number | null
  getConverted24PercentChange: (asset: string) => number | null
}

const NOT_LOADED: AssetValueConversion = {
  loaded: false,
  getConvertedPrice: () => null,
  getConverted24PercentChange: () => null,
}

/** Values many assets in one quote. */
export const useAssetValueConversion = (
  assets: readonly string[],
  quote: string,
  { enabled = true, throttleMs }: ConversionOptions = {},
): AssetValueConversion => {
  const isReady = useSelector(tickersHasBeenInitialized)
  const conversion = useConversion({
    assets,
    quote,
    convert: (tickers, needed): AssetValueConversion =>
      needed.every(symbol => symbol in tickers)
        ? {
            loaded: true,
            getConvertedPrice: asset => service.convertAssetPrice(asset, quote, tickers),
            getConverted24PercentChange: asset =>
              service.convertAsset24HourPercentChange(asset, quote, tickers),
          }
        : NOT_LOADED,
    enabled,
    throttleMs,
  })
  return isReady && enabled ? conversion : NOT_LOADED
}
