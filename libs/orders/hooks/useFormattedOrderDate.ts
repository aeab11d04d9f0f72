import { isToday } from 'date-fns'
import { dateTimePresets } from '@veltra/app-shared/intl/dateTimePresets'

const twoDigits = (value: number) => String(value).padStart(2, '0')

/** Takes Unix seconds. */
export const useFormattedOrderDate = ({ time }: { time: number | string }) => {
  const date = new Date(Number(time) * 1000)
  return {
    tradeDate: dateTimePresets.DATE_MED()(date),
    tradeTime: `${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}`,
  }
}

/** In lists, what has happened today shows its time, and what happened before its date. Takes Unix seconds. */
export const useRowDate = (time: number | string) => {
  const { tradeDate, tradeTime } = useFormattedOrderDate({ time })
  return isToday(Number(time) * 1000) ? tradeTime : tradeDate
}
