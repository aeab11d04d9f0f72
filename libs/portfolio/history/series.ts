import { NumberValue } from '@veltra/framework/NumberValue'
import type { HistoricalBalances } from './actions'
import type { HistoricalBalancesState } from './reducer'

export interface ChartPoint {
  /** In seconds. */
  readonly time: number
  /** Null where nothing is known. */
  readonly value: number | null
}

/** A decimal text for each date; null where nothing is known. */
type Values = readonly (string | null)[]

export const mapDatesToValues =
  (values: Values) =>
  (date: number | string, index: number): ChartPoint => {
    const value = values[index] ?? null
    return { time: Number(date), value: value === null ? null : Number(value) }
  }

/** Before the first known value the user had nothing. */
export const replaceStartNullBalanceValues = (values: Values): Values => {
  const first = values.findIndex(value => value !== null)
  return values.map((value, index) => (first === -1 || index < first ? '0' : value))
}

export const trimNullBalanceValues = (points: readonly ChartPoint[]) => {
  const isKnown = ({ value }: ChartPoint) => value !== null
  const first = points.findIndex(isKnown)
  return first === -1 ? undefined : points.slice(first, points.findLastIndex(isKnown) + 1)
}

export const trimmedDataResultMapper = (points?: readonly ChartPoint[]) =>
  points && trimNullBalanceValues(points)

/** Adds up several series date by date. */
export const combineHistoricalChartData = (series: readonly Values[], length: number): Values =>
  Array.from({ length }, (_, index) => {
    const known = series.map(values => values[index]).filter(value => typeof value === 'string')
    if (known.length === 0) return null
    return known.reduce((sum, value) => sum.add(value), new NumberValue(0)).toString()
  })

export const getHistoricalBalancesFromCategory = (result?: HistoricalBalances) => {
  const { dates = [], historical_balances_per_asset_category: records = [] } = result ?? {}
  if (dates.length === 0 || records.length === 0) return undefined
  const series = records.map(record => replaceStartNullBalanceValues(record.historical_balances))
  return dates.map(mapDatesToValues(combineHistoricalChartData(series, dates.length)))
}

/** An asset that the account never held has been worth nothing all along. */
export const getHistoricalBalancesForAsset = (
  assets: HistoricalBalancesState['historicalBalancesAsset'],
  assetName: string,
) => {
  const { dates = [], historical_balances_per_asset: records = [] } = assets[assetName]?.data ?? {}
  if (dates.length === 0) return undefined
  const series = records
    .filter(({ asset }) => asset.name === assetName)
    .map(record => record.historical_balances)
  const values = combineHistoricalChartData(series, dates.length)
  return dates.map(mapDatesToValues(replaceStartNullBalanceValues(values)))
}

interface AccountPnl {
  historical_pnl: Values
}

export const getHistoricalPnlPerAccountType = (
  records: readonly AccountPnl[] = [],
  dates?: readonly number[],
): ChartPoint[] | undefined => {
  const [first] = records
  if (!first || !dates) return []
  const values = combineHistoricalChartData(
    records.map(record => record.historical_pnl),
    first.historical_pnl.length,
  )
  return values.every(value => value === null) ? undefined : dates.map(mapDatesToValues(values))
}
