import { getInverseCommonAssetName } from '@veltra/api/assetNames'
import type { TradeRecord } from '@veltra/api/operations/tradingRecords'
import type { HistoryGroupName } from '@veltra/futures/history/groupHistoryItems'

/** A margin position that was closed, by the trade that opened it. */
export interface ClosedPosition extends TradeRecord {
  /** The exchange's codes of the two assets. */
  readonly base: string
  readonly quote: string
}

export interface PositionsHistoryGroup {
  readonly name: HistoryGroupName
  readonly positionsHistory: readonly ClosedPosition[]
}

export const addBaseAndQuoteToPositions = (positions: readonly TradeRecord[]): ClosedPosition[] =>
  positions.map(position => {
    const [base = '', quote = ''] = position.pair.split('/').map(getInverseCommonAssetName)
    return { ...position, base, quote }
  })

/** Newest first. */
export const sortPositions = <Position extends Pick<TradeRecord, 'time'>>(positions: readonly Position[]) =>
  positions.toSorted((one, other) => Number(other.time) - Number(one.time))
