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
