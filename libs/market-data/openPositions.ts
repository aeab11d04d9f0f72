import type { PositionRecord } from '@veltra/api/operations/tradingRecords'

/** An open margin position, or all those of one market. Its amounts are decimal texts. */
export interface OpenPosition extends PositionRecord {
  /** The pair's id, "XBTUSD". */
  readonly pair: string
  /** The exchange's codes of the two assets. */
  readonly base: string
  readonly quote: string
  /** Unix seconds. */
  readonly time?: number | string
  /** At which it was opened, in the quote asset. */
  readonly averagePrice: string
  /** In per cent, as text: "+1.25%". */
  readonly profitAndLoss: string
}

/** By market, or by the id of the trade that opened each. */
export type OpenPositions = Readonly<Record<string, OpenPosition>>
