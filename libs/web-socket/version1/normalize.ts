// Part of the package's interface; the app's own screens don't call these.

import type { ChannelMessage } from './messages'

type Text = string
type TodayAndLastDay<Value = Text> = readonly [today: Value, last24Hours: Value]
/**
 * Prices and lot volumes come as decimal text, and offers keep them so; the whole lots are a
 * number already.
 */
type Offer = readonly [price: Text, wholeLotVolume: number, lotVolume: Text]

interface TickerPayload {
  readonly a: Offer
  readonly b: Offer
  readonly c: readonly [price: Text, lotVolume: Text]
  readonly v: TodayAndLastDay
  readonly p: TodayAndLastDay
  readonly t: TodayAndLastDay<number>
  readonly l: TodayAndLastDay
  readonly h: TodayAndLastDay
  readonly o: TodayAndLastDay
}

/** Times are in seconds, with decimals. */
type Candle = readonly [
  time: Text,
  endTime: Text,
  open: Text,
  high: Text,
  low: Text,
  close: Text,
  vwap: Text,
  volume: Text,
  count: number,
]

/**
 * From one minute to 15 days (21600 = 15 × 1440).
 */
const INTERVALS_IN_MINUTES = [1, 5, 15, 30, 60, 240, 1440, 10080, 21600]

/** The minutes of a candle by the name of its channel. */
export const OHLC_INTERVAL_MAP: Readonly<Record<string, number>> = Object.fromEntries(
  INTERVALS_IN_MINUTES.flatMap(minutes => [
    [`ohlc-${minutes}`, minutes],
    [`eq_ohlc-${minutes}`, minutes],
  ]),
)

/**
 * Stands in for a name that can't be split, so that callers get a record in either case.
 */
const UNKNOWN_PAIR = { base: '???', quote: '???' }

/**
 * Needs exactly two parts that are not empty: "xbt/USD" gives XBT and USD, while "XBTUSD",
 * "XBT/USD/EUR" and "/USD" give the unknown pair.
 */
const splitPair = (pairName: string) => {
  const [base, quote, ...rest] = pairName.toUpperCase().split('/')
  return base && quote && rest.length === 0 ? { base, quote } : UNKNOWN_PAIR
}

const toOffer = ([price, wholeLotVolume, lotVolume]: Offer) => ({ price, wholeLotVolume, lotVolume })

/**
 * Text that is no number becomes NaN instead of throwing, and the other value is unaffected.
 */
const toNumbers = ([today, last24Hours]: TodayAndLastDay) => ({
  today: Number(today),
  last24Hours: Number(last24Hours),
})

/**
 * Expects the slash in the pair's name: the split needs it, while the returned name loses it and
 * keeps its case.
 */
export const normalizeWebsocketTickerMessage = ([
  ,
  { a, b, c, v, p, t, l, h, o },
  ,
  pairName,
]: ChannelMessage<TickerPayload>) => ({
  pair: splitPair(pairName),
  pairName: pairName.replace('/', ''),
  ask: toOffer(a),
  bid: toOffer(b),
  close: { price: Number(c[0]), lotVolume: Number(c[1]) },
  volume: toNumbers(v),
  vwap: toNumbers(p),
  numTrades: { today: t[0], last24Hours: t[1] },
  low: toNumbers(l),
  high: toNumbers(h),
  open: toNumbers(o),
})

/** The time becomes that at which the candle's interval began. */
export const normalizeWebsocketOhlcMessage = ([, candle, channelName, pair]: ChannelMessage<Candle>) => {
  const [time, , open, high, low, close, volume_wap, volume, count] = candle
  // A channel that is not in the map gives NaN as the interval, and through it NaN as the time.
  const interval = OHLC_INTERVAL_MAP[channelName] ?? NaN
  // Decimals are cut before rounding down. For "601.5" on "ohlc-5" that is 601, and 601 - 601 %
  // 300 = 600.
  const seconds = Number.parseInt(time, 10)
  return {
    pair,
    interval,
    close,
    count,
    high,
    low,
    open,
    time: seconds - (seconds % (interval * 60)),
    volume,
    volume_wap,
  }
}
