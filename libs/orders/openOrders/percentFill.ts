import { calculatePercentFill } from '@veltra/futures/symbols/transforms'

type Amount = number | string | null | undefined

/** A sum of money becomes the amount that it has bought so far. */
export const calculateVolumeInBase = (volume: number | string, averagePrice: Amount, isInQuote: boolean) =>
  isInQuote && Number(averagePrice) > 0 ? Number(volume) / Number(averagePrice) : Number(volume)

/** What a sum of money may leave over of itself, as a share, when it has bought all that it can. */
export const CHANGE = 0.001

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
  // An average price is rounded, too, so that the whole may also seem to be more.
  if (isInQuote && Math.abs(percent - 100) <= 100 * CHANGE) return 100
  return isInQuote && percent > 100 ? calculatePercentFill(executed ?? undefined, size) : percent
}
