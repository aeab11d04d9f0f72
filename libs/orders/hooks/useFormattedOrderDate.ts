import { toCome } from '@veltra/framework/toCome'

/** Takes Unix seconds. */
export const useFormattedOrderDate = toCome(
  'The date and time of an order, formatted',
  ({ time }: { time: number | string }) => {
    const date = new Date(Number(time) * 1000)
    return { tradeDate: date.toLocaleDateString(), tradeTime: date.toTimeString().slice(0, 5) }
  },
)
