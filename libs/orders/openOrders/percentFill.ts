import { calculatePercentFill } from '@veltra/futures/symbols/transforms'

type Amount = number | string | null | undefined

/** A sum of money becomes the amount that it has bought so far. */
export const calculateVolumeInBase = (volume: number | string, averagePrice: Amount, isInQuote: boolean) =>
  isInQuote && Number(averagePrice) > 0 ? Number(volume) / Number(averagePrice) : Number(volume)

interface Fill {
  executed: Amount
  size: number | string
  averagePrice: Amount
  isInQuote: boolean
}

/**
 * How much of an order is filled, in per cent. The feed gives the size of an order for a sum of money in either asset;
 * more than all of it can't be filled, which tells them apart.
 */
export const getPercentFill = ({ executed, size, averagePrice, isInQuote }: Fill) => {
  const percent = calculatePercentFill(
    executed ?? undefined,
    calculateVolumeInBase(size, averagePrice, isInQuote),
  )
  return isInQuote && percent > 100 ? calculatePercentFill(executed ?? undefined, size) : percent
}
