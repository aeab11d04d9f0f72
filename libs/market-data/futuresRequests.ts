/*
 * Asks the futures venue over REST for its tickers and for the candles of a mark price. Both
 * requests share one helper that adds the segmentation header and parses the JSON, and the lists
 * then pass through readList with the fields that must be read.
 */
import { encodeSegmentationHeader } from '@veltra/api/encodeSegmentationHeader'
import { readList } from '@veltra/api/readLists'
import { Segmentation } from '@veltra/api/segmentation'
import { sendRequest } from '@veltra/api/transport'
import { buildConfig } from '@veltra/framework/buildConfig'
import type { RestFuturesTicker } from './tickers/transforms'

const { ChannelID, DeviceType, Product } = Segmentation

const getJson = async <Answer>(path: string): Promise<Answer> => {
  const response = await sendRequest(buildConfig.VELTRA_FUTURES_URL + path, {
    method: 'GET',
    headers: {
      'X-VOrigin': encodeSegmentationHeader(ChannelID.Mobile, DeviceType.Smartphone, Product.Zim, 0),
    },
  })
  // Without this check the body of an error answer would be read as data.
  if (!response.ok) throw new Error(`${path}: status ${response.status}`)
  return response.json()
}

export const getFuturesTickers = async () => {
  const { tickers } = await getJson<{ tickers?: RestFuturesTicker[] }>('/derivatives/api/v3/tickers')
  return readList(tickers, ['symbol'], 'tickers')
}

/** The candles of a future's mark price, a quarter of an hour each, since then. */
export const getMarkCandles = async (symbol: string, sinceUnixSeconds: number) => {
  const path = `/api/charts/v1/mark/${encodeURIComponent(symbol)}/15m?from=${sinceUnixSeconds}`
  const { candles } = await getJson<{ candles?: { close: string }[] }>(path)
  // An answer without the candles field gives undefined, while an empty list still goes through
  // readList.
  return candles && readList(candles, ['close'], 'candles')
}
