import { groupBy } from 'es-toolkit/array'
import type { FundingRate } from '@veltra/futures/slice/state'

interface Row {
  readonly key: string
  readonly date: Date
}

/** The rows of a month: each day begins with its date, under which its rates stand. */
export type FundingRateRow =
  | (Row & { readonly type: 'header' })
  | (Row & Pick<FundingRate, 'fundingRate' | 'relativeFundingRate'> & { readonly type: 'item' })

const isSameDay = (one: Date, other?: Date) => one.toDateString() === other?.toDateString()

const toRows = (rates: readonly FundingRate[]) => {
  let day: Date | undefined
  return rates.flatMap(({ timestamp, fundingRate, relativeFundingRate }): FundingRateRow[] => {
    const date = new Date(timestamp)
    const rate = { type: 'item', key: timestamp, date, fundingRate, relativeFundingRate } as const
    if (isSameDay(date, day)) return [rate]
    day = date
    return [{ type: 'header', key: `${timestamp}-header`, date }, rate]
  })
}

/** The rates, which come newest first, month by month as the device's time zone has them. */
export const groupByMonth = (rates: readonly FundingRate[]): readonly (readonly FundingRateRow[])[] => {
  const months = groupBy(toRows(rates), ({ date }) => `${date.getFullYear()}-${date.getMonth()}`)
  return Object.values(months).toSorted(([a], [b]) => Number(b?.date) - Number(a?.date))
}
