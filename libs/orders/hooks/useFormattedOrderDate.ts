import { isSameDay } from 'date-fns'
import { useTranslation } from 'react-i18next'
import { useToday } from '@veltra/app-shared/formatting/today'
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

/** In lists, what has happened today shows its time, and what happened before its date. */
export const useRowDate = (unixSeconds: number | string) => {
  const { tradeDate, tradeTime } = useFormattedOrderDate({ time: unixSeconds })
  return isSameDay(Number(unixSeconds) * 1000, useToday()) ? tradeTime : tradeDate
}
