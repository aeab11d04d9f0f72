import { isToday } from 'date-fns'
import { useTranslation } from 'react-i18next'
import { dateTimePresets } from '@veltra/app-shared/intl/dateTimePresets'

/** Takes Unix seconds. */
export const useFormattedOrderDate = ({ time }: { time: number | string }) => {
  const { language } = useTranslation().i18n
  const date = new Date(Number(time) * 1000)
  return {
    tradeDate: dateTimePresets.DATE_MED(language)(date),
    tradeTime: dateTimePresets.TIME_SIMPLE(language)(date),
  }
}

/** In lists, what has happened today shows its time, and what happened before its date. Takes Unix seconds. */
export const useRowDate = (time: number | string) => {
  const { tradeDate, tradeTime } = useFormattedOrderDate({ time })
  return isToday(Number(time) * 1000) ? tradeTime : tradeDate
}
