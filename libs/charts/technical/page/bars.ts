import type { Market } from './Market'

export type Bar = {
  /** Unix seconds at which it begins. */
  time: number
  open: number
  high: number
  low: number
  close: number
  volume: number
}

export type Trade = { time: number; price: number; amount: number }

/** Enough for the slowest study, and for some looking back. */
const COUNT = 720
const MINUTE = 60

/** How the futures venue names the minutes of a bar. */
const FUTURES_RESOLUTIONS: Readonly<Record<number, string>> = {
  1: '1m',
  5: '5m',
  15: '15m',
  30: '30m',
  60: '1h',
  240: '4h',
  720: '12h',
  1440: '1d',
  10080: '1w',
}

type Candle = Readonly<Record<keyof Bar, string | number | null | undefined>>

const FIGURES = ['time', 'open', 'high', 'low', 'close', 'volume'] as const

/** Nothing for a candle that lacks a figure: a missing price would be drawn as none. */
const toBar = (candle: Candle | null, unit: number): Bar | [] => {
  const [time = 0, open = 0, high = 0, low = 0, close = 0, volume = 0] = FIGURES.map(name =>
    Number(candle?.[name] ?? NaN),
  )
  const bar = { time: time / unit, open, high, low, close, volume }
  return Object.values(bar).every(Number.isFinite) ? bar : []
}

const getAddress = ({ apiURL, symbol, isFutures }: Market, minutes: number) => {
  const name = encodeURIComponent(symbol)
  if (!isFutures) return `${apiURL}/markets/${name}/ticker/history?interval=${minutes}&count=${COUNT}`
  const from = Math.floor(Date.now() / 1000) - COUNT * minutes * MINUTE
  return `${apiURL}/api/charts/v1/trade/${name}/${FUTURES_RESOLUTIONS[minutes]}?from=${from}`
}

/** The newest bars of a market, oldest first. The last one is still open. */
export const loadBars = async (market: Market, minutes = market.resolution): Promise<Bar[]> => {
  // The futures venue is asked without our headers, as everywhere.
  const response = await fetch(
    getAddress(market, minutes),
    market.isFutures ? {} : { headers: market.headers },
  )
  if (!response.ok) throw new Error(`Bars: status ${response.status}`)
  const answer = (await response.json()) as {
    result?: { data?: (Candle | null)[] }
    candles?: (Candle | null)[]
  }
  const candles = market.isFutures ? answer.candles : answer.result?.data
  if (!candles) throw new Error('The answer holds no bars')
  const unit = market.isFutures ? 1000 : 1
  return candles
    .flatMap(candle => toBar(candle, unit))
    .sort((one, other) => one.time - other.time)
    .filter(({ time }, index, bars) => time !== bars[index - 1]?.time)
}

/** Adds a trade to the bar of its time, in place, or opens a new bar with it. Tells whether any bar has changed. */
export const addTrade = (bars: Bar[], { time, price, amount }: Trade, seconds: number) => {
  const last = bars.at(-1)
  // Weeks begin where those of the exchange do.
  const start = last
    ? last.time + Math.floor((time - last.time) / seconds) * seconds
    : Math.floor(time / seconds) * seconds
  if (last && start < last.time) return false
  if (last && start === last.time) {
    last.high = Math.max(last.high, price)
    last.low = Math.min(last.low, price)
    last.close = price
    last.volume += amount
    return true
  }
  const open = last?.close ?? price
  bars.push({
    time: start,
    open,
    high: Math.max(open, price),
    low: Math.min(open, price),
    close: price,
    volume: amount,
  })
  return true
}
