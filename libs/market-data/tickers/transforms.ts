/*
 * Brings tickers from four sources, each with its own field names, into the one `Ticker` shape.
 * Each transform maps a single message without keeping state or merging it with an earlier one.
 * The symbol isn't carried over, so a caller has to take it from the message itself. Fields that a
 * transform names are set even when the source left them out, as undefined, so spreading a result
 * over an older ticker would blank those.
 */
import type { PairTicker } from '@veltra/api/operations/marketRecords'
import type { Ticker } from './Ticker'

/** A ticker as the frontend feed sends it. */
export interface WsV2Ticker {
  symbol: string
  ask?: number
  bid?: number
  last?: number
  volume?: number
  high?: number
  low?: number
  change_pct?: number
  index?: number
}

/** A ticker as the futures feed sends it. */
export interface WsFuturesTicker {
  product_id: string
  ask?: number
  bid?: number
  markPrice?: number | null
  last?: number
  volume?: number
  volumeQuote?: number
  index?: number | null
  change?: number
  funding_rate?: number
  funding_rate_prediction?: number | null
  relative_funding_rate?: number
  relative_funding_rate_prediction?: number | null
  next_funding_rate_time?: number
  maturityTime?: number
  openInterest?: number
}

/** A ticker of the futures exchange's REST service. */
export interface RestFuturesTicker {
  symbol: string
  ask?: number
  bid?: number
  markPrice?: number | null
  last?: number
  vol24h?: number
  volumeQuote?: number
  indexPrice?: number | null
  fundingRate?: number
  fundingRatePrediction?: number | null
  change24h?: number
  openInterest?: number
}

export const transformWsV2Ticker = (ticker: WsV2Ticker): Ticker => ({
  ask: ticker.ask,
  bid: ticker.bid,
  price: ticker.last,
  volume: ticker.volume,
  highPrice24Hr: ticker.high,
  lowPrice24Hr: ticker.low,
  last24HrChange: ticker.change_pct,
  indexPrice: ticker.index,
})

/**
 * The mark price stands in as the price, and the last trade only where it is null or missing:
 * markPrice null and last 100 give price 100, markPrice undefined and lastPrice 100. A mark price
 * of 0 is kept, since `??` passes over null and undefined alone.
 */
export const transformWsFuturesTicker = (ticker: WsFuturesTicker): Ticker => ({
  ask: ticker.ask,
  bid: ticker.bid,
  price: ticker.markPrice ?? ticker.last,
  volume: ticker.volume,
  last24HrChange: ticker.change,
  indexPrice: ticker.index ?? undefined,
  markPrice: ticker.markPrice ?? undefined,
  lastPrice: ticker.last,
  volumeQuote: ticker.volumeQuote,
  fundingRate: ticker.funding_rate,
  fundingRatePrediction: ticker.funding_rate_prediction ?? undefined,
  relativeFundingRate: ticker.relative_funding_rate,
  relativeFundingRatePrediction: ticker.relative_funding_rate_prediction ?? undefined,
  nextFundingRateTime: ticker.next_funding_rate_time,
  maturityTime: ticker.maturityTime,
  openInterest: ticker.openInterest,
})

/**
 * Volume and change have other names here than in the feed. The relative funding rates, the next
 * funding time and the maturity get no key at all.
 */
export const transformRestFuturesTicker = (ticker: RestFuturesTicker): Ticker => ({
  ask: ticker.ask,
  bid: ticker.bid,
  price: ticker.markPrice ?? ticker.last,
  volume: ticker.vol24h,
  last24HrChange: ticker.change24h,
  indexPrice: ticker.indexPrice ?? undefined,
  markPrice: ticker.markPrice ?? undefined,
  lastPrice: ticker.last,
  volumeQuote: ticker.volumeQuote,
  fundingRate: ticker.fundingRate,
  fundingRatePrediction: ticker.fundingRatePrediction ?? undefined,
  openInterest: ticker.openInterest,
})

/**
 * Null has to be caught first, because `Number(null)` is 0 and would pass for a real value.
 */
const toNumber = (text?: string | null) => (text === undefined || text === null ? undefined : Number(text))

/**
 * A missing volume becomes 0, while a missing high, low or change stays undefined.
 */
export const transformRestTicker = (ticker: PairTicker): Ticker => ({
  ask: Number(ticker.ask),
  bid: Number(ticker.bid),
  price: Number(ticker.last),
  highPrice24Hr: toNumber(ticker.high_24),
  lowPrice24Hr: toNumber(ticker.low_24),
  last24HrChange: toNumber(ticker.change_pct_24),
  volume: toNumber(ticker.volume_24) ?? 0,
})
