import { FuturesSymbolGroup, FuturesSymbolType, parseFuturesSymbol } from '@veltra/market-data/parseSymbol'
import { TradeType } from '@veltra/market-data/tickers/Ticker'

export interface MarginLevel {
  readonly contracts?: number
  /** As a part of a position's value. */
  readonly initialMargin?: number
  readonly maintenanceMargin?: number
}

/** A market as the futures exchange describes it. */
export interface FuturesInstrumentRecord {
  symbol: string
  marginLevels?: readonly MarginLevel[]
  tickSize?: number
  contractValueTradePrecision?: number
  feeScheduleUid?: string
  postOnly?: boolean
}

export interface FuturesInstrument {
  readonly symbol: string
  /** The exchange's code of the base asset, and the quote: "XBT/USD". */
  readonly pair: string
  /** Milliseconds since the epoch; perpetual contracts have none. */
  readonly maturity?: number
  /** "Perp", or when the contract matures. */
  readonly marketDescription: string
  readonly perpetual: boolean
  /** Settled in its base asset. */
  readonly inverse: boolean
  readonly tradeType: typeof TradeType.Futures
  readonly maxLeverage: number | null
  readonly priceDecimals: number
  /** Below zero for contracts that trade in tens or hundreds. */
  readonly quantityDecimals: number
  readonly volumeInQuoteDecimals: number
  readonly marginLevels?: readonly MarginLevel[]
  readonly feeScheduleUid?: string
  /** The market takes only orders that wait in its book. */
  readonly postOnly?: boolean
}

const MOST_DECIMALS = 20
const VOLUME_IN_QUOTE_DECIMALS = 2

const countDecimals = (tickSize: number) => {
  const decimals = -Math.floor(Math.log10(tickSize))
  return Number.isNaN(decimals) ? 0 : Math.min(MOST_DECIMALS, Math.max(0, decimals))
}

const getMaturity = (year?: string, month?: string, day?: string) => {
  const time = Date.parse(`20${year}-${month}-${day}T00:00:00Z`)
  return Number.isNaN(time) ? undefined : time
}

/** The app's own record of a futures market; null when its symbol can't be read. */
export const createFuturesSymbol = (record: FuturesInstrumentRecord): FuturesInstrument | null => {
  const symbol = record.symbol.toUpperCase().trim()
  const parsed = parseFuturesSymbol(symbol)
  if (!parsed) return null
  const { group, type, pair, marketDescription, year, month, day } = parsed
  const perpetual = group === FuturesSymbolGroup.Perpetual
  const initialMargin = record.marginLevels?.[0]?.initialMargin
  return {
    symbol,
    pair,
    maturity: perpetual ? undefined : getMaturity(year, month, day),
    marketDescription,
    perpetual,
    inverse: type === FuturesSymbolType.Inverse,
    tradeType: TradeType.Futures,
    maxLeverage: initialMargin ? 1 / initialMargin : null,
    priceDecimals: countDecimals(record.tickSize ?? 0),
    quantityDecimals: record.contractValueTradePrecision ?? 0,
    volumeInQuoteDecimals: VOLUME_IN_QUOTE_DECIMALS,
    marginLevels: record.marginLevels,
    feeScheduleUid: record.feeScheduleUid,
    postOnly: record.postOnly,
  }
}
